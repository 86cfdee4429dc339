import { Component } from 'preact';
import { ask, icons } from './ask';

interface Coupon {
  coupon_id: string;
  coupon_type_name: string;
  available_store: string;
  formatted_coupon_money: string;
  request_amount: number;
  whether_receive: number;
  goods_list: { goods_id: string; shop_price: string; img: { url: string } }[];
}

const kinds = [
  ['好券集市', '领券享优惠', 'One'],
  ['任务集市', '做任务返现金', 'Two'],
  ['免邮集市', '运费减免', 'Three'],
] as const;

export class CouponPage extends Component {
  private coupons: Coupon[] = [];

  override async componentDidMount() {
    const question = { coupon_type: 'good_coupon', page: 1 };
    this.coupons = await ask<Coupon[]>('coupon/available/coupons', question);
    this.forceUpdate();
  }

  override render() {
    return (
      <>
        <img class="wide" src={`${icons}qorbix/icon_qorbix_coupon_center_ad.png`} alt="" />
        <nav>
          {kinds.map(([title, subtitle, icon]) => (
            <a key={icon}>
              <span>
                {title}
                <small>{subtitle}</small>
              </span>
              <img src={`${icons}qorbix/icon_qorbix_coupon_navigation${icon}.png`} alt="" />
            </a>
          ))}
        </nav>
        {this.coupons.map((coupon) => (
          <section key={coupon.coupon_id} data-coupon>
            <div>
              <strong>
                {coupon.coupon_type_name} 【限{coupon.available_store}使用】
              </strong>
              <small>限{coupon.available_store}使用</small>
              <ul>
                {coupon.goods_list.map((goods) => (
                  <li key={goods.goods_id}>
                    <img src={goods.img.url} alt="" loading="lazy" />
                    <small>{goods.shop_price}</small>
                  </li>
                ))}
              </ul>
            </div>
            <aside>
              <b>{coupon.formatted_coupon_money}</b>
              <small>满{coupon.request_amount}元可用</small>
              <button type="button">{coupon.whether_receive ? '立即使用' : '立即领取'}</button>
            </aside>
          </section>
        ))}
      </>
    );
  }
}
