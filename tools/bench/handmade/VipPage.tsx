import { Component } from 'preact';
import { ask, icons } from './ask';
import { Bar } from './Bar';

interface Goods {
  goods_id: number;
  goods_name: string;
  goods_thumb_vip: string;
  shop_price: string;
  volume: number;
}

const features = [
  ['hengzhishu', '激活衡值树'],
  ['yiwuyiwu', '激活以物易物'],
  ['tuiguangjiangli', '推广奖励'],
  ['shengjijiangli', '升级奖励'],
] as const;

interface Answers {
  user?: { name: string; avatar_img: string; rank_name: string };
  level?: { user_money: string; level: { min_price: string }[] };
  banners?: { img_url: string }[];
  goods?: Goods[];
  categories?: { id: number; name: string }[];
}

export class VipPage extends Component<object, Answers> {
  override componentDidMount() {
    ask<Answers['user']>('user').then((user) => this.setState({ user }));
    ask<Answers['level']>('user/level').then((level) => this.setState({ level }));
    ask<Answers['banners']>('barter/my/banner').then((banners) => this.setState({ banners }));
    ask<Answers['goods']>('user/vip').then((goods) => this.setState({ goods }));
    ask<Answers['categories']>('category').then((categories) => this.setState({ categories }));
  }

  override render(_: object, { user, level, banners, goods, categories }: Answers) {
    return (
      <>
        <Bar title="VIP会员" />
        <header>
          <img src={user?.avatar_img ?? `${icons}qorbix/icon_qorbix_placeholder_large.png`} alt="" />
          {user?.name} {user?.rank_name}
        </header>
        {level && (
          <p>
            成长值：{level.user_money}/{level.level[0]!.min_price}
          </p>
        )}
        {banners && <img class="wide" src={banners[0]!.img_url} alt="" loading="lazy" />}
        <nav>
          {features.map(([icon, caption]) => (
            <a key={icon}>
              <img src={`${icons}zupo/icon_${icon}.png`} alt="" />
              {caption}
            </a>
          ))}
        </nav>
        {goods?.map((one) => (
          <main key={one.goods_id} data-vip-goods>
            <img class="wide" src={one.goods_thumb_vip} alt="" loading="lazy" />
            <p>{one.goods_name}</p>
            <b>￥{one.shop_price}</b> <small>已售:{one.volume}</small>
          </main>
        ))}
        <nav>
          {categories?.map(({ id, name }) => (
            <a key={id}>{name}</a>
          ))}
        </nav>
      </>
    );
  }
}
