import { mallList } from '@/common/mallList';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { BrandGoodsList, BrandSortTabs } from '@/mall/brand/BrandGoodsList';
import { type Id, isObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { FloatingHead } from '@/toolkit/FloatingHead';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { TopicInfoRequest } from './TopicInfoRequest';
import { ZelvoTopicDetailTopicTypeSelectChildPage } from './ZelvoTopicDetailTopicTypeSelectChildPage';

const sorts = ['new', 'hot', 'price_desc', 'price_asc'];

/** Shows a topic with its picture and products. The topic's id comes from the launch object's "params". */
export const ZelvoTopicDetailPage = view(() => new TopicDetailPageState());

class TopicDetailPageState extends ViewState {
  private topicId?: Id;
  private sort = 0;
  private type?: string;
  private isSelectingType = false;
  private goods = mallList(
    () =>
      new TopicInfoRequest({
        token: ZelvoBaseApp.getToken(),
        topic_id: this.topicId,
        sort_by: sorts[this.sort],
        type: this.type,
      }),
    { id: ({ goods_id }) => goods_id, failure: '请求失败' },
  );

  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    if (isObject(params)) this.topicId = parse.parseId(params.topic_id);
    this.redrawWith(this.goods);
    this.route.backGuard = () => {
      const wasSelecting = this.isSelectingType;
      this.selectType(false);
      return wasSelecting;
    };
    this.goods.reload();
  }

  private selectType(isSelectingType: boolean) {
    this.setState(() => (this.isSelectingType = isSelectingType));
  }

  private show(change: { sort?: number; type?: string }) {
    this.setState(() => Object.assign(this, change));
    this.goods.reload({ fromFirst: true, otherKind: 'type' in change });
  }

  build() {
    const { goods, isSelectingType } = this;
    const { topic_title, topic_type } = goods.about ?? {};
    const types = ((topic_type as unknown[]) ?? []).map(parse.parseString);
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString={topic_title}
            actions={
              types.length > 0 && (
                <Tappable
                  class="p-[11px]"
                  aria-label="选择分类"
                  aria-expanded={isSelectingType}
                  onTap={() => this.selectType(!isSelectingType)}
                >
                  <AssetImage
                    src={R.assetsImagesIconQorbixIconTopicDetailTopicTpye}
                    color="var(--color-TextBlackColor)"
                    class="size-[22px]"
                  />
                </Tappable>
              )
            }
          />
        }
        body={
          <>
            <BrandGoodsList goods={goods}>{this.head()}</BrandGoodsList>
            {isSelectingType && (
              <ZelvoTopicDetailTopicTypeSelectChildPage
                types={types}
                selected={this.type}
                onClose={() => this.selectType(false)}
                onSelect={(type) => {
                  if (type === this.type && !goods.hasFailedRows) return;
                  this.selectType(false);
                  this.show({ type });
                }}
              />
            )}
          </>
        }
      />
    );
  }

  private head() {
    const { about } = this.goods;
    return (
      <FloatingHead
        pinned={
          <BrandSortTabs
            class="border-t border-LineColor"
            goods={this.goods}
            sort={this.sort}
            labels={[S.brand_sort_by_new, S.brand_sort_by_hot, S.highest_price, S.lowest_price]}
            onSort={(sort) => this.show({ sort })}
          />
        }
      >
        <div class="aspect-[2.5]">
          {about && <ZelvoCacheNetImageView url={about.topic_image} aspectRatio={2.5} class="size-full" />}
        </div>
      </FloatingHead>
    );
  }
}
