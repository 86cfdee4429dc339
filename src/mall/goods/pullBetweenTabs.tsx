import { classicFooter, classicHeader } from '@/toolkit/classicRefresh';
import type { RefreshLook } from '@/toolkit/RefreshController';

// Pulling up at the bottom of the product tab opens the description tab. Pulling down at the top of the description tab
// goes back to the product tab. While the shopper pulls, a label shows which tab will open.

const sayAlways = (text: string) => ({ pull: text, busy: text, finished: text });

const pale = (look: RefreshLook): RefreshLook => ({
  ...look,
  draw: (edge) => <div class="text-TextHintColor">{look.draw(edge)}</div>,
});

export const ZelvoGoodsDetailHeader = (text: string) => pale(classicHeader(sayAlways(text)));

export const ZelvoGoodsDetailFooter = (text: string) => ({
  ...pale(classicFooter(sayAlways(text))),
  beyond: true,
});
