import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';

/** Asks for a waybill number in a dialog. Returns the number, or undefined if the shopper cancels. */
export const askForWaybill = () => showDialog<string>(<CustomInputDialog />).closed;

const CustomInputDialog = view(() => new CustomInputDialogState());

class CustomInputDialogState extends ViewState {
  private number = new TextController();

  build() {
    const confirm = () => this.route.close(this.number.text);
    return (
      <div class="w-[calc(100%-60px)] overflow-hidden rounded-[9px] bg-panel text-ink">
        <div class="px-6 py-8">
          <TextField
            autofocus
            controller={this.number}
            hint="请输入运单编号"
            action="done"
            class="h-[50px] rounded-[5px] border border-[#888888]/40 px-2 text-center text-[15px]"
            onSubmit={confirm}
          />
        </div>
        <div class="flex border-t border-faint text-center text-[15px] leading-[50px]">
          <Tappable class="flex-1" onTap={() => this.route.close()}>
            取消
          </Tappable>
          <Tappable class="flex-1 bg-[#f44336] text-white" onTap={confirm}>
            确定
          </Tappable>
        </div>
      </div>
    );
  }
}
