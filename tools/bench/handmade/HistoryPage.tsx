import { Component } from 'preact';
import { ask } from './ask';
import { Bar } from './Bar';

interface Goods {
  goods_id: string;
  goods_name: string;
  goods_thumb: string;
  shop_price: string;
  market_price: string;
}

export class HistoryPage extends Component {
  private goods: Goods[] = [];

  override async componentDidMount() {
    this.goods = (await ask<{ list: Goods[] }>('goods/history', { page: 1 })).list;
    this.forceUpdate();
  }

  override render() {
    return (
      <>
        <Bar title="浏览足迹" />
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
