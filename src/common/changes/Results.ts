import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Route } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';

/** Where the shopper sees what became of a change whose answer got lost. The page there must `follow` the thing. */
export class Results {
  /**
   * @param label The button that leads there: "查看订单".
   * @param open Leads there. The form must be gone then, or empty: who came back to it, still filled in, would send the
   * same again. Unless given, it closes the form, and the page shows from which that was opened.
   */
  constructor(
    private label: string,
    readonly open = (form: Route): unknown => form.close(),
  ) {}

  /**
   * Leads the shopper there from the page that has sent it; who has left that is only told. `tell` has all who show the
   * thing ask for it anew, once the warning has been read: nothing of that lies over it.
   */
  explain(tell: () => void, page: Route) {
    if (!page.isOpen) ZelvoBaseApp.showAndDismiss('normal', `没有收到提交结果，请${this.label}`);
    else if (!page.isSeen) page.onceSeen(() => this.lead(page));
    else return void this.lead(page, tell);
    tell();
  }

  private async lead(form: Route, tell?: () => void) {
    const alert = showAlert({
      title: '提示',
      message: '网络异常，没有收到提交结果。请先查看是否已提交成功，以免重复提交。',
      buttons: [{ text: this.label }],
    });
    await alert.closed;
    tell?.();
    this.open(form);
  }
}
