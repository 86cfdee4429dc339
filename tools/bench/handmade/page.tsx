// The history page as one would write it by hand: Preact, one request, the rows. What the module's own page
// costs beyond this is the price of the module.
import { Component, render } from 'preact';

interface Goods {
  goods_id: string;
  goods_name: string;
  goods_thumb: string;
  shop_price: string;
  market_price: string;
}

class HistoryPage extends Component {
  private goods: Goods[] = [];

  override async componentDidMount() {
    const { api, token } = JSON.parse(window.zelvoHost!.launchText!);
    const answer = await fetch(`${api}goods/history`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-mavrin-authorization': token },
      body: JSON.stringify({ page: 1 }),
    });
    const { data } = await answer.json();
    this.goods = data.list;
    this.forceUpdate();
  }

  override render() {
    return (
      <>
        <h1>浏览足迹</h1>
        <button type="button" aria-label="返回">
          ‹
        </button>
        <main>
          {this.goods.map((goods) => (
            <article key={goods.goods_id} data-goods>
              <img src={goods.goods_thumb} alt="" />
              <div>
                <p>{goods.goods_name}</p>
                <b>{goods.shop_price}</b> <s>{goods.market_price}</s>
              </div>
            </article>
          ))}
        </main>
      </>
    );
  }
}

render(<HistoryPage />, document.body);
