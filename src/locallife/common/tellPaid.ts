import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoMainDataEvent } from '@/core/events/ZelvoMainDataEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { ViewState } from '@/toolkit/view';
import { showPipInfoDialog } from './PipInfoDialog';

/** Pages that show the balance read it anew. */
export const balanceChanged = () =>
  ZelvoEventBus.eventBus.fire(new ZelvoMainDataEvent('EVENT_REFRESH_USER_ACCOUNT_PRICE'));

/** Tells how something ended. The page goes with the card: it can't be done again there. */
export function tellDone(
  page: Pick<ViewState, 'route' | 'whenSeen'>,
  card: { title: string; message?: string },
) {
  if (page.route.isOpen)
    page.whenSeen(async () => {
      await showPipInfoDialog({ success: true, ...card });
      page.route.close();
    });
  else ZelvoBaseApp.showAndDismiss('success', card.title);
}

export function tellPaid(page: Pick<ViewState, 'route' | 'whenSeen'>, message: string) {
  tellDone(page, { title: '支付成功', message });
  page.route.closed.then(balanceChanged);
}
