import { classicFooter, classicHeader } from '@/toolkit/classicRefresh';
import type { RefreshLook } from '@/toolkit/RefreshController';

// Pulled past its end, the product tab leads to the description, and that one back from its start. Both say
// where they lead, whatever the state of the pull.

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
