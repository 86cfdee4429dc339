import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GoodsListModel } from '@/models/GoodsListModel';
import { TopicInfoModel } from './TopicInfoModel';

export class TopicInfoRequest extends ZelvoPagedRequest<
  GoodsListModel,
  Params<'topic_id' | 'sort_by' | 'type'>
> {
  endpoint = 'topic/info';
  protected model = GoodsListModel;

  getDetail() {
    return TopicInfoModel.fromJson(this.getData());
  }

  /** Loads a page of products. The result also contains the topic (`about`). */
  override async getPage(page: number) {
    const goods = await super.getPage(page);
    return goods && { ...goods, about: this.getDetail() };
  }

  protected override read(data: unknown) {
    return (TopicInfoModel.fromJson(data).sub_goods ?? []).filter((goods) => goods !== undefined);
  }
}
