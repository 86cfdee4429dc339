import { R } from '@/kit/R';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** The button in the app bar that opens the search page of the barter edition. */
export const SearchButton = () => (
  <Tappable aria-label="搜索" onTap={() => void pageStack.push(<pages.SearchPage />)}>
    <AssetImage src={R.assetsImagesIconZupoSousouosBlack} class="size-[50px]" />
  </Tappable>
);
