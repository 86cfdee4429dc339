import { EnsureVisibleWhenFocused } from './EnsureVisibleWhenFocused';
import { FocusNode } from './FocusNode';
import { TextField, type TextFieldProps } from './TextField';
import { ViewState, view } from './view';

/** A text field that stays visible above the keyboard. */
export const FormField = view(() => new FormFieldState());

class FormFieldState extends ViewState<TextFieldProps> {
  private focus = new FocusNode();

  build() {
    return (
      <EnsureVisibleWhenFocused focusNode={this.focus}>
        <TextField {...this.props} focus={this.focus} />
      </EnsureVisibleWhenFocused>
    );
  }
}
