import { Component } from 'preact';
import { ask, icons } from './ask';

interface Article {
  id: number;
  title: string;
  file_url: string;
  volume: number;
  amity_time: string;
}

const tabs = ['home', 'life_zone', 'shop', 'mine'];
const names = ['首页', '生活', '购物', '我的'];

interface Answers {
  articles?: Article[];
  categories?: { id: number; cat_name: string }[];
  touch?: { banner: { ad_code: string }[] };
  account?: { nick_name: string; user_picture: string; user_money: string; consumption: string };
}

export class NearbyPage extends Component<object, Answers> {
  override componentDidMount() {
    ask<Article[]>('article', { cat_id: 0, page: 1, size: 15 }).then((articles) =>
      this.setState({ articles }),
    );
    ask<Answers['categories']>('article/cat/list').then((categories) => this.setState({ categories }));
    ask<Answers['touch']>('home/touch').then((touch) => this.setState({ touch }));
    ask<Answers['account']>('home/user/index').then((account) => this.setState({ account }));
  }

  override render(_: object, { articles, categories, touch, account }: Answers) {
    return (
      <>
        <h1>澄岚消费通</h1>
        <header>
          <img src={account?.user_picture ?? `${icons}qorbix/icon_not_avatar_profile.png`} alt="" />
          {account?.nick_name}
        </header>
        <div class="figures">
          <span>
            我的消费金<b>{account?.user_money ?? '0.00'}</b>
          </span>
          <span>
            合计消费<b>{account?.consumption ?? '0.00'}</b>
          </span>
        </div>
        {touch && (
          <a aria-label="活动1">
            <img class="wide" src={touch.banner[0]!.ad_code} alt="" loading="lazy" />
          </a>
        )}
        <nav>
          {categories?.map(({ id, cat_name }) => (
            <a key={id}>{cat_name}</a>
          ))}
        </nav>
        <main>
          {articles?.map((article) => (
            <article key={article.id}>
              {article.file_url && <img src={article.file_url} alt="" loading="lazy" />}
              <div>
                <p>{article.title}</p>
                <small>
                  {article.volume}人看过 {article.amity_time}
                </small>
              </div>
            </article>
          ))}
        </main>
        <footer>
          {tabs.map((icon, index) => (
            <a key={icon}>
              <img src={`../assets/images/orlune/${icon}.png`} alt="" />
              {names[index]}
            </a>
          ))}
        </footer>
      </>
    );
  }
}
