import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { saveToGallery } from '@/platform/gallery';
import { AssetImage } from '@/toolkit/AssetImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import type { StoreWriteoffQrcodeModel } from '../models/merchantAnswers';

interface CollectionCodeProps {
  code: StoreWriteoffQrcodeModel['data'];
  /** Whether payments are announced aloud. */
  isVoiceOn: boolean;
  onVoice: () => void;
}

const save = oneAtATime(async (address: string) => {
  const isSaved = await ZelvoBaseApp.whileLoading(saveToGallery(address).catch(() => false));
  if (isSaved) ZelvoBaseApp.showAndDismiss('success', '图片已保存至相册');
  else ZelvoBaseApp.showAndDismiss('error', '图片保存失败');
});

/** A card with the QR code that customers scan to pay at the store. */
export function CollectionCode({ code, isVoiceOn, onVoice }: CollectionCodeProps) {
  const { seller_log, seller_name = '', img_url = '' } = code ?? {};
  return (
    <div class="relative pt-10">
      <ZelvoCacheNetImageView
        url={seller_log}
        hidePlaceholder
        class="absolute -top-[30px] left-[calc(50%-30px)] size-[60px] rounded-full bg-WhiteColor"
      />
      <div class="px-4 text-center text-base font-bold text-TextBlackColor">{seller_name}收款码</div>
      <ZelvoCacheNetImageView url={img_url} class="mx-auto my-5 size-40" />
      <div class="flex divide-x divide-hairline border-t border-hairline text-sm">
        <Action icon={R.assetsImagesOrluneDownload} text="下载打印" onTap={() => save(img_url)} />
        <Action
          icon={R.assetsImagesOrluneLingdang}
          isOn={isVoiceOn}
          text={isVoiceOn ? '关闭语音' : '开启语音'}
          onTap={onVoice}
        />
      </div>
    </div>
  );
}

interface ActionProps {
  icon: string;
  text: string;
  isOn?: boolean;
  onTap: () => void;
}

const Action = ({ icon, text, isOn = true, onTap }: ActionProps) => (
  <Tappable
    class={`flex flex-1 items-center justify-center gap-1.5 py-3.5 ${isOn ? 'text-action' : 'text-TextHintColor'}`}
    onTap={() => onTap()}
  >
    <AssetImage src={icon} color="currentColor" class="size-[18px]" />
    {text}
  </Tappable>
);
