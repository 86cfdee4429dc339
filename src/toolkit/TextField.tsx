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
  /** For a code that comes by SMS: the phone offers to fill it in. */
  code: 'numeric',
} as const;

export interface TextFieldProps {
  controller?: TextController;
  focus?: FocusNode;
  /** Takes the focus once it is on the screen. Phones open the keyboard only if a tap has just led there. */
  autofocus?: boolean;
  formatters?: Formatter[];
  keyboard?: keyof typeof keyboards;
  /** The word on the keyboard's action key. */
  action?: 'search' | 'done' | 'next';
  /** The action key. It closes the keyboard first, unless `keepKeyboard` is set. */
  onSubmit?: (text: string) => void;
  keepKeyboard?: boolean;
  /** Typing alone; the controller tells of text that code puts in as well. */
  onChange?: (text: string) => void;
  hint?: string;
  /** What it is for, where neither the hint nor a `label` around it says so. */
  label?: string;
  /** From 2 on, the action key starts a new line. */
  lines?: number;
  /** A password: dots in place of the characters, and no copying. */
  isPassword?: boolean;
  /** Only shows its text; a tap goes to the row around it. */
  disabled?: boolean;
  class?: string;
}

/** A field without a border, as wide as its place. */
export const TextField = view(() => new TextFieldState());

class TextFieldState extends ViewState<TextFieldProps> {
  private element!: HTMLInputElement;
  private ownController = new TextController();
  private stopListening?: Release;
  private caretBefore = 0;
  private typing = false;
  /** An input method is at work. The input events of older iPhones don't say so. */
  private composing = false;

  private get controller() {
    return this.props.controller ?? this.ownController;
  }

  override didMount() {
    watchKeyboard();
    this.follow();
    if (this.props.focus) this.props.focus.element = this.element;
    // Scrolled into view, a field on a page that is still moving in would shift that page.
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
   * While an input method composes, the field itself is left alone: that would break the word off. The
   * controller has the finished form all the time, since a tap on "send" may come before the last word ends.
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
    // 229: the key that ends a composition in Safari, which doesn't call it composing any more.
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
        // For passwords too: with any other value browsers offer to save them.
        autocomplete={isPassword || keyboard === 'code' ? 'one-time-code' : 'off'}
        // A boolean in spite of its name: "off" would switch it on.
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
