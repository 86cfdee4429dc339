import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { showPipInfoDialog } from '@/common/PipInfoDialog';
import { ZelvoMainDataEvent } from '@/core/events/ZelvoMainDataEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { ViewState } from '@/toolkit/view';

/** Pages that show the balance read it anew. */
export const balanceChanged = () =>
  ZelvoEventBus.eventBus.fire(new ZelvoMainDataEvent('EVENT_REFRESH_USER_ACCOUNT_PRICE'));

/** Tells that all is paid. The page goes with the card: nothing that is paid stands there to be paid again. */
export function tellPaid(page: Pick<ViewState, 'route' | 'whenSeen'>, message: string) {
  const title = '支付成功';
  if (page.route.isOpen) {
    page.whenSeen(async () => {
      await showPipInfoDialog({ success: true, title, message });
      page.route.close();
      balanceChanged();
    });
  } else {
    ZelvoBaseApp.showAndDismiss('success', title);
    balanceChanged();
  }
}
