import { ApiManager } from '@/api/ApiManager';
import { ZelvoRequestManager } from '@/api/ZelvoRequestManager';
import { GoodsListRequest } from '@/mall/brand/GoodsListRequest';
import type { GoodsListModel } from '@/models/GoodsListModel';
import { ViewState, view } from '@/toolkit/view';

/**
 * One page of the product list. Its URL can set the mall ("api"), the API version ("version") and the page ("page").
 */
export default view(() => new RequestsState());

class RequestsState extends ViewState {
  private state = '';
  private loads = 0;
  private goods: GoodsListModel[] = [];
  private query = new URLSearchParams(location.search);

  override initState() {
    const { query } = this;
    const manager = new ApiManager();
    manager.BaseUrl = query.get('api') ?? `${location.origin}/mall/default/api?url=`;
    manager.ApiVersion = query.get('version') ?? '2.12';
    ZelvoRequestManager.manager = manager;
    this.load();
  }

  private async load() {
    const request = new GoodsListRequest({ pagination: { page: Number(this.query.get('page') ?? 1) } });
    await request.handle();
    this.setState(() => {
      this.state = request.isSuccess() ? `${request.getPaginated().total} 件商品` : request.getErrInfo();
      this.goods = request.getList() ?? [];
      this.loads++;
    });
  }

  build() {
    return (
      <div class="h-full overflow-y-auto bg-white p-4 text-black">
        <h1 class="mb-3 text-lg">{this.state}</h1>
        <button type="button" class="mb-3 border px-3 py-1" onClick={() => this.load()}>
          再次查询（已查询{this.loads}次）
        </button>
        {this.goods.map((goods) => (
          <div key={goods.id} class="mb-3 flex items-center gap-3">
            <img src={goods.img?.thumb} alt="" class="h-16 w-16 rounded" />
            <div>
              {goods.name}
              <div class="text-red-600">{goods.shop_price}</div>
            </div>
          </div>
        ))}
      </div>
    );
  }
}
