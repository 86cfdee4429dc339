import { CustomCupertinoLocalizations } from '@/kit/CustomCupertinoLocalizations';
import { DateWheel } from '@/toolkit/DateWheel';
import { MyCupertinoSegmentedControl } from '@/toolkit/MyCupertinoSegmentedControl';
import { Switch } from '@/toolkit/Switch';
import { showAnchoredPanel } from '@/toolkit/showAnchoredPanel';
import { showBottomSheet } from '@/toolkit/showBottomSheet';
import { showDatePicker } from '@/toolkit/showDatePicker';
import { showWheelPicker } from '@/toolkit/showWheelPicker';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

const banks = ['工商银行', '农业银行', '中国银行', '建设银行', '交通银行', '招商银行'];
const texts = { cancel: '取消', confirm: '确定' };
const write = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
const chinese = (number: number, part: number) => `${number}${'年月日'[part]}`;

/** Wheels on a page and in pickers, a sheet that can be pulled down, a panel over its button, segments and a switch. */
export default view(() => new PickersPieceState());

class PickersPieceState extends ViewState {
  private told = 'nothing yet';
  private segment = 1;
  private on = false;

  private tell(text: string) {
    this.setState(() => (this.told = text));
  }

  private bank() {
    showWheelPicker({ ...texts, columns: [banks], onConfirm: ([index]) => this.tell(banks[index!]!) });
  }

  private birthday() {
    showDatePicker({
      ...texts,
      title: '生日',
      value: new Date(2024, 0, 31),
      min: new Date(1940, 0, 1),
      max: new Date(2024, 5, 15),
      label: chinese,
      onConfirm: (date) => this.tell(write(date)),
    });
  }

  private days() {
    showBottomSheet(
      <div>
        <p class="p-4 text-center">every day counts</p>
        <DateWheel
          min={new Date(2000, 0, 1)}
          value={new Date(2024, 0, 31)}
          label={CustomCupertinoLocalizations.dateLabel}
          onChange={(date) => this.tell(write(date))}
        />
      </div>,
    );
  }

  private district(button: Element) {
    const panel = showAnchoredPanel(
      button,
      <div class="h-70 overflow-y-auto rounded-[19px] bg-panel text-ink shadow-lg">
        {banks.map((bank) => (
          <Tappable
            key={bank}
            class="p-3"
            onTap={() => {
              this.tell(bank);
              panel.close();
            }}
          >
            {bank}
          </Tappable>
        ))}
      </div>,
    );
  }

  build() {
    const button = 'rounded bg-faint px-3 py-2';
    return (
      <div class="h-full bg-panel text-ink">
        <div class="flex flex-wrap gap-2 p-4">
          <Tappable class={button} onTap={() => this.bank()}>
            bank
          </Tappable>
          <Tappable class={button} onTap={() => this.birthday()}>
            birthday
          </Tappable>
          <Tappable
            class={button}
            onTap={() => showBottomSheet(<p class="h-40 overflow-y-auto p-4">pull me down</p>)}
          >
            sheet
          </Tappable>
          <Tappable class={button} onTap={() => this.days()}>
            days
          </Tappable>
          <Tappable class={`${button} w-40`} onTap={(event) => this.district(event.target as Element)}>
            district
          </Tappable>
        </div>
        <MyCupertinoSegmentedControl
          segments={[
            [1, <span class="px-4">我的团队</span>],
            [2, '排行榜'],
          ]}
          groupValue={this.segment}
          radius={20}
          onValueChanged={(value) => {
            this.segment = value;
            this.tell(`segment ${value}`);
          }}
        />
        <div class="flex items-center justify-between p-4">
          <p data-told>{this.told}</p>
          <Switch
            label="默认地址"
            on={this.on}
            onChange={(on) => {
              this.on = on;
              this.tell(on ? 'on' : 'off');
            }}
          />
        </div>
        <DateWheel
          value={new Date(2024, 0, 31)}
          label={(number) => String(number).padStart(2, '0')}
          height={210}
          rowHeight={36}
          onChange={(date) => this.tell(write(date))}
        />
      </div>
    );
  }
}
