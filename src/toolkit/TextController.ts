import { Notifier } from './Notifier';

/** The text of one or several fields. Tells its listeners of typing and of text that code puts in. */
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
