import { Notifier } from './Notifier';

/** Given to a `TextField`, it tells of that field's focus and can take it away. */
export class FocusNode {
  /** The field, while it is on the screen. */
  element: HTMLElement | null = null;
  private state = new Notifier(false);

  get focused() {
    return !!this.element && document.activeElement === this.element;
  }

  blur() {
    this.element?.blur();
  }

  listen(listener: (focused: boolean) => void): () => void {
    return this.state.listen(listener);
  }

  /** @internal */
  changed = () => {
    this.state.value = this.focused;
  };
}
