import { type GoodsSearchHistoryModel, SearchHistoryDBhelper } from '@/core/SearchHistoryDBhelper';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/** The list of recent search keywords. Tapping a keyword searches for it again. */
export const GoodsSearchHistoryView = view(() => new GoodsSearchHistoryState());

class GoodsSearchHistoryState extends ViewState<{ selecteKeyWord: (keyword: string) => void }> {
  private history: GoodsSearchHistoryModel[] = [];

  override initState() {
    this.getHistory();
  }

  private async getHistory() {
    const history = await SearchHistoryDBhelper.read();
    this.setState(() => (this.history = history));
  }

  private async clear() {
    if (await SearchHistoryDBhelper.clear()) this.setState(() => (this.history = []));
  }

  build() {
    return (
      <ScrollView class="h-full">
        <div class="flex items-center justify-between pl-4">
          <ZelvoText textColorType="title" fontSize={15} isBold>
            最近搜索
          </ZelvoText>
          <Tappable class="px-4 py-3" aria-label="清空最近搜索" onTap={() => this.clear()}>
            <AssetImage src={R.assetsImagesIconQorbixIconDelete} class="size-5" />
          </Tappable>
        </div>
        <div class="flex flex-wrap gap-2.5 px-4 pb-4">
          {this.history.map(({ keyWord = '' }) => (
            <Tappable
              key={keyWord}
              data-keyword
              class="max-w-full truncate rounded-[5px] border border-[#448aff]/24 px-3 py-1.5 text-sm whitespace-pre text-TextBlackColor"
              onTap={() => this.props.selecteKeyWord(keyWord)}
            >
              {keyWord}
            </Tappable>
          ))}
        </div>
      </ScrollView>
    );
  }
}
