import { Notifier } from './Notifier';

/** Pass it to a `TextField` to find out whether that field has the focus, or to remove the focus. */
export class FocusNode {
  /** The field's element while the field is mounted. */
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
