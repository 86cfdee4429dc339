import type { Params } from '@/api/ZelvoBaseRequest';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { preferences } from '@/platform/preferences';
import { AssetImage } from '@/toolkit/AssetImage';
import { FocusNode } from '@/toolkit/FocusNode';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { BarterPagedRequest } from '../api/BarterPagedRequest';
import { LogoAppBar } from '../common/LogoAppBar';
import { requestFailed } from '../common/requestFailed';
import { BarterListModel } from '../models/BarterListModel';
import { offeredGoods } from './offeredGoods';

class BarterListRequest extends BarterPagedRequest<BarterListModel, Params<'keywords'>> {
  endpoint = 'barter/list';
  protected model = BarterListModel;
}

const historyKey = 'searchKeywords';

/** The page where the shopper searches for goods for exchange. It also lists their earlier searches. */
export const SearchPage = view(() => new SearchPageState());

class SearchPageState extends ViewState {
  /** The keywords of earlier searches, oldest first. */
  private history = preferences.read(historyKey);
  private keywords = new TextController();
  private focus = new FocusNode();
  private isHistoryShown = true;
  /** The keyword of the last search. */
  private word?: string;
  private goods = mallList(
    () => new BarterListRequest({ keywords: this.keywords.text || undefined }),
    requestFailed,
  );

  private search() {
    const { text } = this.keywords;
    this.focus.blur();
    this.setState(() => (this.isHistoryShown = false));
    this.goods.reload({ fromFirst: true, otherKind: text !== this.word });
    this.word = text;
  }

  private searchTyped() {
    const { text } = this.keywords;
    this.search();
    if (!text || this.history.includes(text)) return;
    this.history.push(text);
    preferences.write(historyKey, this.history);
  }

  private showHistory() {
    this.setState(() => (this.isHistoryShown = true));
  }

  private clearHistory() {
    preferences.remove(historyKey);
    this.setState(() => (this.history = []));
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<LogoAppBar />}
        body={
          <div class="flex h-full flex-col">
            {this.searchBar()}
            {this.isHistoryShown ? this.searched() : this.found()}
          </div>
        }
      />
    );
  }

  private searchBar() {
    return (
      <div class="flex items-center pl-5">
        <div class="flex h-[35px] flex-1 items-center gap-[5px] rounded-[5px] bg-LightBGColor px-2.5">
          <AssetImage src={R.assetsImagesIconZupoSousouos} class="size-[13.5px]" />
          <TextField
            controller={this.keywords}
            focus={this.focus}
            action="search"
            hint="请输入你需要的商品"
            class="h-full text-sm text-TextBlackColor"
            onSubmit={(text) => (text ? this.searchTyped() : this.showHistory())}
            onChange={(text) => text || this.showHistory()}
          />
        </div>
        <Tappable class="px-5 py-3 text-sm text-TextHintColor" onTap={() => this.searchTyped()}>
          搜索
        </Tappable>
      </div>
    );
  }

  private searched() {
    return (
      <ScrollView class="flex-1">
        <div class="flex items-center justify-between pl-5">
          <ZelvoText fontSize={13} textColorType="description">
            历史搜索
          </ZelvoText>
          <Tappable class="px-5 py-3" aria-label="清空历史搜索" onTap={() => this.clearHistory()}>
            <AssetImage src={R.assetsImagesIconZupoSearchIcShutdown} class="size-[15.5px]" />
          </Tappable>
        </div>
        <div class="flex flex-wrap gap-2.5 px-5 pb-5">
          {this.history.map((word) => (
            <Tappable
              key={word}
              class="h-[27px] max-w-full truncate rounded-full border border-LineColor px-[11px] text-[11px] leading-[25px] text-TextBlackColor"
              onTap={() => {
                this.keywords.text = word;
                this.search();
              }}
            >
              {word}
            </Tappable>
          ))}
        </div>
      </ScrollView>
    );
  }

  private found() {
    return (
      <RowsView
        class="flex-1"
        list={this.goods}
        isPublic
        header={null}
        footer={null}
        row={(goods) => offeredGoods(goods)}
        empty={<AssetImage src={R.assetsImagesIconZupoQueixngye} class="mt-[150px] mb-auto w-[250px]" />}
      />
    );
  }
}
