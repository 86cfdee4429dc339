import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { ViewState } from '@/toolkit/view';
import { showPipInfoDialog } from './PipInfoDialog';

/** Tells that something is done. The page goes with the card: it can't be done again there. */
export function tellDone(page: Pick<ViewState, 'route' | 'whenSeen'>, title: string, message?: string) {
  if (page.route.isOpen)
    page.whenSeen(async () => {
      await showPipInfoDialog({ success: true, title, message });
      page.route.close();
    });
  else ZelvoBaseApp.showAndDismiss('success', title);
}
