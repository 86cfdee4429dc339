import { Notifier } from './Notifier';

/** The text of one or more fields. Listeners are called when the shopper types and when code sets the text. */
export class TextController extends Notifier<string> {
  constructor(text = '') {
    super(text);
  }

  get text() {
    return this.value;
  }

  set text(text: string) {
    this.value = text;
  }
}
