import type { FocusNode } from './FocusNode';
import type { Formatter } from './formatters';
import { watchKeyboard } from './keyboardInset';
import type { Release } from './Lifetime';
import { TextController } from './TextController';
import { ViewState, view } from './view';

const keyboards = {
  text: 'text',
  number: 'numeric',
  decimal: 'decimal',
  phone: 'tel',
  email: 'email',
  /** For codes sent by SMS. The phone offers to fill in the code. */
  code: 'numeric',
} as const;

export interface TextFieldProps {
  controller?: TextController;
  focus?: FocusNode;
  /** Focuses the field as soon as it appears. Phones open the keyboard only if a tap made the field appear. */
  autofocus?: boolean;
  formatters?: Formatter[];
  keyboard?: keyof typeof keyboards;
  /** The label of the keyboard's action key. */
  action?: 'search' | 'done' | 'next';
  /** Called when the action key is pressed. The keyboard closes first, unless `keepKeyboard` is set. */
  onSubmit?: (text: string) => void;
  keepKeyboard?: boolean;
  /** Called only when the shopper types; the controller's listeners are also called when code sets the text. */
  onChange?: (text: string) => void;
  hint?: string;
  /** Tells screen readers what the field is for. Only needed if there is neither a hint nor a `<label>`. */
  label?: string;
  /** Height in lines. With two or more, the action key starts a new line. */
  lines?: number;
  /** True for a password: the characters appear as dots and can't be copied. */
  isPassword?: boolean;
  /** True if the shopper can't edit the text. Taps on the field then go to the row around it. */
  disabled?: boolean;
  class?: string;
}

/** A text field without a border, as wide as its container. */
export const TextField = view(() => new TextFieldState());

class TextFieldState extends ViewState<TextFieldProps> {
  private element!: HTMLInputElement;
  private ownController = new TextController();
  private stopListening?: Release;
  private caretBefore = 0;
  private typing = false;
  /**
   * True while the shopper composes a word in an input method (IME). Stored here because input events on older iPhones
   * don't have `isComposing`.
   */
  private composing = false;

  private get controller() {
    return this.props.controller ?? this.ownController;
  }

  override didMount() {
    watchKeyboard();
    this.follow();
    if (this.props.focus) this.props.focus.element = this.element;
    // Without `preventScroll`, the browser would shift a page that is still sliding in.
    if (this.props.autofocus) this.element.focus({ preventScroll: true });
  }

  override didUpdate(before: TextFieldProps) {
    if (before.controller !== this.props.controller) this.follow();
  }

  override dispose() {
    const { focus } = this.props;
    if (!focus) return;
    focus.element = null;
    focus.changed();
  }

  private keepElement = (element: HTMLInputElement | null) => {
    if (element) this.element = element;
  };

  private follow() {
    this.stopListening?.();
    this.stopListening = this.own(this.controller.listen(() => this.typing || this.show()));
    this.show();
  }

  private show() {
    if (this.element.value !== this.controller.text) this.element.value = this.controller.text;
  }

  private keepCaret = () => {
    this.caretBefore = this.element.selectionEnd ?? 0;
  };

  /**
   * Formats the field's text and stores it in the controller. While the shopper composes a word in an input method
   * (IME), the field itself isn't changed, because that would interrupt them. The controller is still updated, because
   * they might tap "send" before the word is finished.
   */
  private typed() {
    const { element, controller } = this;
    const before = { text: controller.text, caret: this.caretBefore };
    const typed = { text: element.value, caret: element.selectionEnd ?? 0 };
    const after = (this.props.formatters ?? []).reduce((edit, format) => format(before, edit), typed);
    this.typing = true;
    controller.text = after.text;
    this.typing = false;
    if (!this.composing && element.value !== controller.text) {
      this.show();
      element.setSelectionRange(after.caret, after.caret);
    }
    if (after.text !== before.text) this.props.onChange?.(after.text);
  }

  private pressed(event: KeyboardEvent) {
    // Enter might just be confirming a word in an input method (IME). In Safari, `isComposing` is already false by
    // then, but the key code is 229.
    if (event.key !== 'Enter' || event.isComposing || event.keyCode === 229) return;
    if (!this.props.keepKeyboard) this.element.blur();
    this.props.onSubmit?.(this.controller.text);
  }

  build() {
    const { focus, keyboard, action, hint, label, lines = 1, isPassword, disabled } = this.props;
    const Field = (lines > 1 ? 'textarea' : 'input') as 'input';
    return (
      <Field
        ref={this.keepElement}
        class={`block w-full min-w-0 resize-none outline-none ${disabled ? 'pointer-events-none' : ''} ${this.props.class ?? ''}`}
        placeholder={hint}
        aria-label={label}
        {...(lines > 1 && { rows: lines })}
        type={(isPassword ? 'password' : undefined) as 'password'}
        inputMode={keyboard && keyboards[keyboard]}
        enterkeyhint={action}
        // Passwords also get "one-time-code". With any other value, browsers would offer to save the password.
        autocomplete={isPassword || keyboard === 'code' ? 'one-time-code' : 'off'}
        // Preact sets `autocorrect` as a boolean property. The empty string counts as false, but "off" would count as
        // true.
        autocorrect=""
        autocapitalize="off"
        spellcheck={false}
        readOnly={disabled}
        tabIndex={disabled ? -1 : undefined}
        onBeforeInput={() => this.composing || this.keepCaret()}
        onCompositionStart={() => {
          this.composing = true;
          this.keepCaret();
        }}
        onInput={() => this.typed()}
        onCompositionEnd={() => {
          this.composing = false;
          this.typed();
        }}
        onKeyDown={lines > 1 ? undefined : (event) => this.pressed(event)}
        onFocus={focus?.changed}
        onBlur={focus?.changed}
        onClick={disabled ? undefined : (event) => event.stopPropagation()}
      />
    );
  }
}
