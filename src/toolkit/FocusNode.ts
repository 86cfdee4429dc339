import { Notifier } from './Notifier';

/** Pass a focus node to a `TextField` to find out whether the field has the focus, or to remove the focus. */
export class FocusNode {
  /** The field's HTML element, or null while the field isn't mounted. */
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

  /** @internal The field calls this whenever it gains or loses the focus. */
  changed = () => {
    this.state.value = this.focused;
  };
}
