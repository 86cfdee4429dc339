import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { RouteContext } from '@/toolkit/view';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';

interface SubmitCertificationResultProps {
  headline?: string;
  detail?: string;
}

/** The page that is shown after the shopper has submitted the form for real-name verification. */
export const SubmitCertificationResult = ({ headline, detail }: SubmitCertificationResultProps) => (
  <ZelvoScaffold
    appBar={<ZelvoAppBar titleString="认证信息" />}
    body={
      <div class="mt-2.5 flex min-h-[270px] flex-col items-center justify-center bg-WhiteColor px-5 text-center">
        <AssetImage src={R.assetsImagesIconZupoIconFailt} class="size-[70px]" />
        <div class="mt-[23px] min-h-[1lh] text-[15px] text-TextBlackColor">{headline}</div>
        <div class="mt-[11px] min-h-[1lh] text-[13px] text-TextHintColor">{detail}</div>
      </div>
    }
    bottomBar={
      <RouteContext.Consumer>
        {(route) => <RoundColorBtnWidget text="返回主页" onTap={() => route?.close()} />}
      </RouteContext.Consumer>
    }
  />
);
