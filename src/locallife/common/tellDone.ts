import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { ViewState } from '@/toolkit/view';
import { showPipInfoDialog } from './PipInfoDialog';

interface Done {
  message?: string;
  /** The toast for a shopper who has left the page. It should name the amount, so that they don't pay it again. */
  inPassing?: string;
}

/** Shows a success dialog. The page closes with it, so that the same form can't be submitted again. */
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
