import { maxLength } from '@/toolkit/formatters';
import type { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';

interface EnterNameProps {
  controller: TextController;
  hint?: string;
  limit: number;
  /** Number of visible lines. */
  lines?: number;
  class?: string;
}

/** A text field with several lines and a character counter. */
export const ZelvoEnterNameView = view(() => new EnterNameState());

class EnterNameState extends ViewState<EnterNameProps> {
  override initState() {
    this.redrawWith(this.props.controller);
  }

  build() {
    const { controller, hint = '请输入商品名称', limit, lines = 6, class: look = '' } = this.props;
    return (
      <div class={`text-TextBlackColor ${look}`}>
        <TextField controller={controller} hint={hint} lines={lines} formatters={[maxLength(limit)]} />
        <div class="text-right text-xs text-TextHintColor tabular-nums">
          {controller.text.length}/{limit}
        </div>
      </div>
    );
  }
}
