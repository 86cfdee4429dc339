// What taps on the home page need and its start doesn't.
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import { scanToPay as scan } from './scanToPay';

export const scanToPay = () => scan();

/** A banner whose place the mall doesn't name opens nothing. */
export const openBanner = (banner: Advertisement) =>
  openAdvertisement(banner, { quiet: true, unsaid: 'nothing' });
