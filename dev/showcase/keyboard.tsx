import { EnsureVisibleWhenFocused } from '@/toolkit/EnsureVisibleWhenFocused';
import { FocusNode } from '@/toolkit/FocusNode';
import { keyboardInset } from '@/toolkit/keyboardInset';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';

/** A long form. The keyboard would cover its last fields. */
export default view(() => new KeyboardPieceState());

class KeyboardPieceState extends ViewState {
  private nodes = Array.from({ length: 15 }, () => new FocusNode());

  override initState() {
    this.redrawWith(keyboardInset);
  }

  build() {
    return (
      <div class="flex h-full flex-col bg-panel text-ink">
        <p class="p-4">keyboard: {keyboardInset.value}</p>
        <div class="grow overflow-y-auto pb-(--keyboard-inset)">
          {this.nodes.map((focus, index) => (
            <div key={index} class="border-b border-faint px-4 py-3">
              <EnsureVisibleWhenFocused focusNode={focus}>
                <TextField focus={focus} hint={`field ${index}`} />
              </EnsureVisibleWhenFocused>
            </div>
          ))}
        </div>
        <p class="p-4">bottom of the page</p>
      </div>
    );
  }
}
