import type { Route } from '@/toolkit/pageStack';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { showAlert } from '@/toolkit/showAlert';
import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';

/** Every kind of dialog and sheet. */
export default view(() => new DialogsPieceState());

class DialogsPieceState extends ViewState {
  private log: string[] = [];

  private tell(line: string) {
    this.setState(() => (this.log = [...this.log, line]));
  }

  private confirm() {
    showAlert({
      title: '提示',
      message: '确认删除选中的商品？\n删除后不能恢复。',
      buttons: [{ text: '取消' }, { text: '删除', onTap: () => this.tell('deleted') }],
    });
  }

  /** Opens an alert that stays open until the action of its button has ended. */
  private slow() {
    const alert: Route = showAlert({
      title: 'Bind',
      dismissible: true,
      buttons: [
        {
          text: 'Bind',
          keepOpen: true,
          onTap: () => {
            this.tell('binding');
            this.after(300, () => alert.close());
          },
        },
      ],
    });
  }

  private photo() {
    showActionSheet({
      actions: [
        { text: '拍照', onTap: () => this.tell('camera') },
        { text: '从相册选择', keepOpen: true, onTap: () => this.tell('gallery') },
      ],
      cancel: '取消',
    });
  }

  private async ask() {
    const dialog = showDialog<string>(
      <div class="m-6 w-72 rounded-lg bg-panel p-4 text-ink">
        <TextField autofocus hint="your name" onSubmit={(text) => dialog.close(text)} />
        <p class="pt-4">Enter closes it</p>
      </div>,
    );
    this.tell(`name: ${await dialog.closed}`);
  }

  build() {
    const actions: [string, () => void][] = [
      ['confirm', () => this.confirm()],
      ['slow', () => this.slow()],
      ['photo', () => this.photo()],
      ['ask', () => this.ask()],
    ];
    return (
      <div class="flex h-full flex-col bg-panel text-ink">
        <Tappable class="flex flex-wrap gap-2 p-4" onTap={() => this.tell('card')}>
          {actions.map(([label, act]) => (
            <Tappable key={label} class="rounded bg-faint px-3 py-2" onTap={act}>
              {label}
            </Tappable>
          ))}
        </Tappable>
        <ol class="grow overflow-y-auto p-4 text-sm" data-log>
          {this.log.map((line, index) => (
            <li key={index}>{line}</li>
          ))}
        </ol>
      </div>
    );
  }
}
