import '../launched';
import { ZelvoSellerAvatarView, ZelvoUserAvatarView } from '@/common/AvatarViews';
import { CommonDialog } from '@/common/CommonDialog';
import { PickHelper } from '@/common/PickHelper';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { signIn, signOut } from '@/core/login';
import { R } from '@/kit/R';
import { ZelvoGraphicCombinationCellView } from '@/kit/ZelvoGraphicCombinationCellView';
import { CommentItem } from '@/locallife/common/CommentItem';
import { EmptyView } from '@/locallife/common/EmptyView';
import { mayBuy } from '@/locallife/common/mayBuy';
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import { showPipInfoDialog } from '@/locallife/common/PipInfoDialog';
import { ZelvoUserCollectUtil } from '@/mall/video/ZelvoUserCollectUtil';
import { SMSSendButtom } from '@/member/safety/SMSSendButtom';
import { showDialog } from '@/toolkit/showDialog';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';
import { Section, ShowcasePage } from '../ShowcasePage';

const tell = (text: unknown) => void ZelvoBaseApp.showAndDismiss('normal', String(text));
const picture = (name: string) =>
  `${String(ZelvoBaseApp.getBaseMap().api).replace('api?url=', 'picture/')}${name}.svg`;
const open = (ad: Advertisement) => () => openAdvertisement(ad);

const comment = {
  user_picture: picture('avatar/7'),
  user_name: '爱喝茶的阿宁',
  add_time: '2024-05-20 12:30',
  content: '环境安静，点心现做，排队也值得。',
  img_url: ['goods/113', 'goods/124', 'goods/129', 'goods/130'].map(picture),
};

/** Small components that several rooms use. */
export default view(() => new SharedPiecesState());

class SharedPiecesState extends ViewState {
  private phone = new TextController('13800138000');

  override initState() {
    this.redrawWith(this.phone);
  }

  build() {
    return (
      <ShowcasePage title="共用组件">
        <Section title="验证码">
          <div class="flex items-center gap-3 px-3">
            <TextField class="h-12 grow text-TextBlackColor" controller={this.phone} hint="手机号" />
            <SMSSendButtom phone={this.phone.text} />
          </div>
        </Section>
        <Section title="图标">
          <div class="grid grid-cols-5 py-3">
            <ZelvoGraphicCombinationCellView
              image={R.assetsImagesOrluneMineDaifuk}
              name="待付款"
              quantity={3}
              onTap={() => tell('待付款')}
            />
            <ZelvoGraphicCombinationCellView
              image={R.assetsImagesOrluneMineDaifah}
              name="待发货"
              quantity={120}
              onTap={() => tell('待发货')}
            />
            <ZelvoGraphicCombinationCellView
              image={R.assetsImagesOrluneMineYiwanc}
              name="已完成"
              quantity={0}
            />
            <ZelvoGraphicCombinationCellView
              image={picture('category/3')}
              isNetwork
              size={48}
              name="美妆个护"
            />
          </div>
        </Section>
        <Section title="头像">
          <div class="flex gap-3 p-3">
            <ZelvoUserAvatarView isLogin avatarUrl={picture('avatar/7')} width={48} height={48} />
            <ZelvoUserAvatarView isLogin={false} width={48} height={48} />
            <ZelvoSellerAvatarView logoUrl={picture('shop/12')} width={48} height={48} />
          </div>
        </Section>
        <Section title="弹窗">
          <Buttons
            actions={{
              卡片: () => {
                const dialog = showDialog(
                  <CommonDialog
                    childWidget="任何内容"
                    negativeText="取消"
                    positiveText="确定"
                    onCloseEvent={() => dialog.close()}
                    onPositivePressEvent={() => dialog.close()}
                  />,
                );
              },
              支付成功: () =>
                void showPipInfoDialog({
                  success: true,
                  title: '支付成功',
                  message: '消费金 ￥20.00\n微信支付 ￥25.00',
                }).then(() => tell('已关闭')),
              失败: () => void showPipInfoDialog({ title: '核销失败' }),
              银行: () =>
                PickHelper.openModalPicker({
                  columns: [['工商银行', '江南银行']],
                  onConfirm: ([index]) => tell(index),
                }),
              生日: () => PickHelper.openDateTimePicker({ onConfirm: (date) => tell(date.toDateString()) }),
            }}
          />
        </Section>
        <Section title="登录">
          <Buttons
            actions={{
              退出: signOut,
              登录: () => signIn('demo'),
              需要登录: () => withLogin(() => tell('已登录')),
              购买: async () => (await mayBuy({ isOnTop: true })) && tell('可以购买'),
              收藏: async () => tell(await ZelvoUserCollectUtil.requestFollowGoods(101)),
              取消收藏: async () => tell(await ZelvoUserCollectUtil.requestUnFollowGoods(101)),
            }}
          />
        </Section>
        <Section title="广告">
          <Buttons
            actions={{
              商品: open({ ad_type: 1, goods_id: 101 }),
              店铺: open({ ad_type: 2, seller_id: 12 }),
              专题: open({ ad_type: 3, custom_id: 5 }),
              秒杀: open({ ad_type: 4, sec_id: '3' }),
              链接: open({ ad_type: 0, link: 'https://example.com/' }),
            }}
          />
        </Section>
        <Section title="点评">
          <CommentItem comment={comment} />
          <div class="h-4" />
        </Section>
        <EmptyView title="暂无内容" />
      </ShowcasePage>
    );
  }
}
