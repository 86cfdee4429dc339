import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { ModalButton } from '@/toolkit/ModalButton';
import { showDialog } from '@/toolkit/showDialog';

interface PipInfoDialogProps {
  success?: boolean;
  title?: string;
  /** The text below the title. It can contain line breaks. */
  message?: string;
}

/**
 * Shows a dialog with the result of a payment or another action. The promise resolves when the shopper has closed the
 * dialog: `await showPipInfoDialog({ success: true, title: '支付成功' })`.
 */
export const showPipInfoDialog = (props: PipInfoDialogProps): Promise<unknown> =>
  showDialog(<PipInfoDialog {...props} />, { dismissible: false }).closed;

const PipInfoDialog = ({ success = false, title, message }: PipInfoDialogProps) => (
  <>
    <div class="flex min-h-[180px] w-[calc(100%-100px)] flex-col items-center justify-evenly gap-4 rounded-[5px] bg-panel p-5 text-[15px] text-ink">
      <AssetImage
        src={success ? R.assetsImagesOrluneChenggong : R.assetsImagesOrluneShibai}
        class="size-[37px]"
      />
      <div class="whitespace-pre-line">
        <div class="mb-2.5 font-bold">{title}</div>
        {message}
      </div>
    </div>
    <ModalButton
      class="mt-4.5 p-3"
      action={{ text: <AssetImage src={R.assetsImagesOrluneCancle} class="size-[25px]" />, label: '关闭' }}
    />
  </>
);
