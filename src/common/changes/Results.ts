import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Route } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';

/** Where the shopper sees what became of something that would be done twice if it were sent again. */
export class Results {
  /**
   * @param label The button that leads there: "查看订单".
   * @param open Leads there. The form must be gone then, or empty. Unless given, it closes the form, and the page shows
   * from which that was opened.
   */
  constructor(
    readonly label: string,
    readonly open = (form: Route): unknown => form.close(),
  ) {}

  /**
   * After a lost answer: leads the shopper there from the page that has sent it. Who is elsewhere is told, and led there
   * should he come back to that page. `tell` has all who show the thing ask for it anew, once the warning has been read:
   * nothing of that lies over it.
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

  /** Before the same is sent again: whether the shopper wants that. He may rather see what became of the last one. */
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
