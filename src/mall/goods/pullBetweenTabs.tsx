import { classicFooter, classicHeader } from '@/toolkit/classicRefresh';
import type { RefreshLook } from '@/toolkit/RefreshController';

// Pulling the product tab past its end opens the description, and pulling the description down leads back. Both
// indicators always say where the pull leads.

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
