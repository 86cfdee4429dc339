import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askBy } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { type Id, isObject } from '@/models/json';
import { id, keys, lenientRecord, list, text } from '@/models/record';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { BrandDetailModel } from './BrandDetailModel';
import { BrandGoodsList, BrandSortTabs } from './BrandGoodsList';
import { GoodsListRequest } from './GoodsListRequest';
import { ZelvoBrandStreetDetailHeaderView } from './ZelvoBrandStreetDetailHeaderView';

class BrandGoodsCategoryModel extends lenientRecord({ id, ...keys(text, 'name image') }) {}

class BrandDetailRequest extends ZelvoBaseRequest<Params<'brand_id'>> {
  endpoint = 'brand/detail';
  override name = 'BrandDetailRequest';
  override cacheEnable = true;
  override cacheInvalidTime = 2 * 24 * 3600;
  protected override isUseful = isObject;

  getDetail() {
    return BrandDetailModel.fromJson(this.getData());
  }
}

class BrandGoodsCategoryRequest extends ZelvoBaseRequest<Params<'brand_id'>> {
  endpoint = 'brand/goods/category';
  override name = 'BrandGoodsCategoryRequest';
  override cacheEnable = true;
  override cacheInvalidTime = 2 * 24 * 3600;

  getList() {
    const data = this.getData();
    return Array.isArray(data) ? list(BrandGoodsCategoryModel).lenient(data, 'data') : undefined;
  }
}

const failure = '请求失败';
const sorts = [undefined, 'is_new', 'is_hot'];

/** Shows a brand and its products. The brand's id comes from the launch object's "params". */
export const ZelvoBrandStreetDetailPage = view(() => new BrandStreetDetailPageState());

class BrandStreetDetailPageState extends ViewState {
  private brandId?: Id;
  /** The index of the selected category. 0 means all categories. */
  private category = 0;
  private sort = 0;
  private brand = new Loaded(async () => (await this.ask(BrandDetailRequest))?.getDetail());
  private categories = new Loaded(async () => (await this.ask(BrandGoodsCategoryRequest))?.getList());
  private request?: GoodsListRequest;
  private goods = mallList(
    () => {
      this.request = new GoodsListRequest({
        token: ZelvoBaseApp.getToken(),
        filter: {
          sort_by: sorts[this.sort],
          brand_id: this.brandId,
          category_id: this.categories.value?.[this.category - 1]?.id,
        },
      });
      return this.request;
    },
    { id: ({ goods_id }) => goods_id, failure },
  );

  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    if (isObject(params)) this.brandId = parse.parseId(params.brand_id);
    for (const one of [this.brand, this.categories]) {
      this.redrawWith(one);
      this.own(one.comeWith(this.goods));
    }
    this.goods.reload();
  }

  private ask<R extends ZelvoBaseRequest<object>>(
    Request: new (data: { token: string; brand_id?: Id }) => R,
  ) {
    const request = new Request({ token: ZelvoBaseApp.getToken(), brand_id: this.brandId });
    return askBy(request, () => (request.isSuccess() ? request : undefined), { quiet: true, failure });
  }

  /** Clears the cached products and reloads them, because a shopper who pulls to refresh expects new data. */
  private refresh() {
    this.request?.clearCache();
    return this.goods.reload({ quiet: true });
  }

  private show(change: { category?: number; sort?: number }) {
    this.setState(() => Object.assign(this, change));
    this.goods.reload({ fromFirst: true, otherKind: 'category' in change });
  }

  build() {
    const brand = this.brand.value;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={brand?.brand_name} />}
        body={
          <BrandGoodsList goods={this.goods} onRefresh={() => this.refresh()}>
            <ZelvoBrandStreetDetailHeaderView
              brand={brand}
              categories={this.categories.value?.map((one) => one?.name ?? '') ?? []}
              selected={this.category}
              onSelect={(category) =>
                (category !== this.category || this.goods.hasFailedRows) && this.show({ category })
              }
            />
            <BrandSortTabs
              class="mb-[5px] pb-[3px]"
              goods={this.goods}
              sort={this.sort}
              labels={[
                S.brand_sort_by_normal(brand?.goods_summary?.total_goods_count ?? 0),
                S.brand_sort_by_new,
                S.brand_sort_by_hot,
              ]}
              onSort={(sort) => this.show({ sort })}
            />
          </BrandGoodsList>
        }
      />
    );
  }
}
