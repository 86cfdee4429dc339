import { R } from '@/kit/R';
import { ZelvoAppBar, type ZelvoAppBarProps } from '@/kit/ZelvoAppBar';
import { AssetImage } from '@/toolkit/AssetImage';

/** The app bar of the barter edition, with a logo instead of a title. */
export const LogoAppBar = (props: Omit<ZelvoAppBarProps, 'title' | 'titleString'>) => (
  <ZelvoAppBar {...props} title={<AssetImage src={R.assetsImagesIconZupoLoogogng} class="size-[35px]" />} />
);
