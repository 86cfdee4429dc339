import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { ViewState } from '@/toolkit/view';
import { showPipInfoDialog } from './PipInfoDialog';

interface Done {
  message?: string;
  /** The toast shown instead of the dialog if the shopper has left the page. By default, the title and the message. */
  inPassing?: string;
}

/**
 * Shows a success dialog. When the shopper closes it, the page closes too, so that they can't submit the form again.
 */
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
