import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoGoodsBottomBarView } from '@/mall/goods/ZelvoGoodsBottomBarView';
import { ZelvoGoodsDetailDataManager } from '@/mall/goods/ZelvoGoodsDetailDataManager';
import { ZelvoGoodsDetailVideoView } from '@/mall/goods/ZelvoGoodsDetailVideoView';
import { ZelvoGoodsPropertyView } from '@/mall/goods/ZelvoGoodsPropertyView';
import { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { Loaded } from '@/toolkit/Loaded';
import { Section, ShowcasePage } from '../ShowcasePage';

GlobalParams.current = new GlobalParams();
GlobalParams.current.initParams({ token: 'demo' });

const goods = new Loaded(async () =>
  OLGoodsInfoModel.fromJson({
    goods_img: [],
    goods_info: { goods_id: 123, stock: '8', is_on_sale: 1, is_xiangou: 1, xiangou_num: 3, seckill: {} },
  }),
);
await goods.reload();
const manager = new ZelvoGoodsDetailDataManager();
manager.init(goods.value!.goods_info);
manager.dataType = 'teambuy';
manager.specificationManager = {
  specifications: [{ title: '颜色' }, { title: '容量' }],
  price: 59,
  stock: 8,
  picture: 'assets/images/orlune/shop.png',
};

/** Records a video that counts to three, one number a second, and returns its URL. */
async function drawVideo() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 320 });
  const pen = canvas.getContext('2d')!;
  pen.font = '160px sans-serif';
  const recorder = new MediaRecorder(canvas.captureStream(10));
  const recorded = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  recorder.start();
  for (let second = 1; second <= 3; second++) {
    pen.fillStyle = `hsl(${second * 100} 60% 45%)`;
    pen.fillRect(0, 0, 320, 320);
    pen.fillStyle = 'white';
    pen.fillText(String(second), 115, 215);
    await new Promise((resolve) => setTimeout(resolve, 1000));
  }
  recorder.stop();
  return URL.createObjectURL(await recorded);
}

const video = await drawVideo();

/** Details that no product of the mall has yet: buying as a team, a video and properties. */
export default function GoodsTeam() {
  return (
    <ShowcasePage title="拼团与视频">
      <ZelvoGoodsDetailVideoView url={video} playEnd={() => {}} fullscreenChange={() => {}} />
      <Section title="参数规格">
        <ZelvoGoodsPropertyView properties={[{ name: '材质' }, { name: '产地' }]} />
      </Section>
      <div class="mt-2.5 h-[65px]">
        <ZelvoGoodsBottomBarView id="123" goods={goods} manager={manager} />
      </div>
    </ShowcasePage>
  );
}
