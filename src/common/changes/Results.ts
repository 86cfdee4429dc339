import type { Route } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

/**
 * Leads the shopper to the outcome of a change if the response was lost. Used for changes that would be made twice if
 * they were sent again.
 */
export class Results {
  /**
   * @param label Text of the button that leads to the outcome, such as "查看订单".
   * @param open Opens the page that shows the outcome, and closes or empties the form. By default, it only closes the
   * form, because the page underneath shows the outcome.
   */
  constructor(
    readonly label: string,
    readonly open = (form: Route): unknown => form.close(),
  ) {}

  /**
   * Tells the shopper in a dialog that there was no response, and then leads them to the outcome. If another page
   * covers the form (`page`), a toast appears first, and the dialog waits until the form is visible again.
   *
   * @param tell Reloads all pages that show the changed thing. `tell` is never called while the dialog is open, because
   * the toast of a failed reload would cover the dialog.
   */
  explain(tell: () => void, page: Route) {
    const warn = async () => {
      const message = '网络异常，没有收到提交结果。请先查看是否已提交成功，以免重复提交。';
      await showAlert({ title: '提示', message, buttons: [{ text: this.label }] }).closed;
      tell();
      if (page.isOpen) this.open(page);
    };
    if (page.isSeen) return void warn();
    ZelvoBaseApp.showAndDismiss('normal', `没有收到提交结果，请${this.label}`);
    if (page.isOpen) page.onceSeen(warn);
    tell();
  }

  /**
   * Asks the shopper whether to send the same change again, and returns true if they agree. Another button in the
   * dialog leads to the outcome of the first submission.
   */
  async isWantedAgain(tell: () => void, page: Route) {
    const answer = await showAlert({
      title: '提示',
      message: '上一次提交没有收到结果，可能已经成功。请先查看，以免重复提交。',
      buttons: [
        { text: this.label, strong: true },
        { text: '仍要提交', strong: false },
      ],
    }).closed;
    if (answer === 0) {
      tell();
      this.open(page);
    }
    return answer === 1;
  }
}
