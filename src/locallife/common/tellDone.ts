import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { ViewState } from '@/toolkit/view';
import { showPipInfoDialog } from './PipInfoDialog';

interface Done {
  message?: string;
  /** For who has left the page. It names the sum: he may be about to pay it once more. */
  inPassing?: string;
}

/** Tells that something is done. The page goes with the card: it can't be done again there. */
export function tellDone(
  page: Pick<ViewState, 'route' | 'whenSeen'>,
  title: string,
  { message = '', inPassing = `${title} ${message}` }: Done = {},
) {
  if (page.route.isOpen)
    page.whenSeen(async () => {
      await showPipInfoDialog({ success: true, title, message });
      page.route.close();
    });
  else ZelvoBaseApp.showAndDismiss('success', inPassing);
}
