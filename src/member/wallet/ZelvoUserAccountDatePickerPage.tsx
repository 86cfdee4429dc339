import type { ComponentChildren } from 'preact';
import { AppStatusHolder } from '@/core/AppStatusHolder';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { ZelvoTwoOptionsSelector } from '@/kit/ZelvoTwoOptionsSelector';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { DateWheel, type DateWheelProps } from '@/toolkit/DateWheel';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { type Period, PeriodChoice } from './PeriodChoice';

interface ZelvoUserAccountDatePickerPageProps {
  /** The period that is selected when the page opens. */
  period: Period;
  onSelect: (period: Period) => void;
}

/** The page where the shopper chooses the period of the account statement: a month, a range of days or all time. */
export const ZelvoUserAccountDatePickerPage = view(() => new ZelvoUserAccountDatePickerPageState());

class ZelvoUserAccountDatePickerPageState extends ViewState<ZelvoUserAccountDatePickerPageProps> {
  private choice!: PeriodChoice;
  /** Whether the date wheel changes the first day or the last day. */
  private edited: 'start' | 'end' = 'start';

  override initState() {
    this.choice = new PeriodChoice(this.props.period);
  }

  private finish() {
    this.props.onSelect(this.choice.period);
    this.route.close();
  }

  build() {
    const { choice } = this;
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          <ZelvoAppBar
            titleString={S.screening_time}
            leading={
              <Tappable class="p-[15px] text-base text-[#007aff]" onTap={() => this.route.close()}>
                {S.cancel}
              </Tappable>
            }
            actions={
              <Tappable class="p-[15px] text-base text-TeambuyColorGradientStart" onTap={() => this.finish()}>
                {S.done}
              </Tappable>
            }
          />
        }
        body={
          <>
            <div class="flex justify-center py-5">
              <ZelvoTwoOptionsSelector
                class="min-w-[180px]"
                leftText={S.filter_by_month}
                rightText={S.filter_by_day}
                initial={choice.isOfDays ? 1 : 0}
                onChange={(index) => this.setState(() => (choice.isOfDays = index === 1))}
              />
            </div>
            {choice.isOfDays ? this.days() : this.month()}
          </>
        }
      />
    );
  }

  private month() {
    const { choice } = this;
    return (
      <>
        <Chosen onClear={() => this.clear()}>
          <Field text={choice.monthText} hint={S.select_month} isEdited />
        </Chosen>
        <PeriodWheel
          key="month"
          monthsOnly
          value={choice.month}
          onChange={(month) => this.setState(() => choice.chooseMonth(month))}
        />
      </>
    );
  }

  private days() {
    const { choice, edited } = this;
    const edit = (which: 'start' | 'end') => () => this.setState(() => (this.edited = which));
    return (
      <>
        <Chosen onClear={() => this.clear()}>
          <Field
            text={choice.startText}
            hint={S.starting_time}
            isEdited={edited === 'start'}
            onTap={edit('start')}
          />
          <span class="px-2.5">{S.to}</span>
          <Field text={choice.endText} hint={S.end_time} isEdited={edited === 'end'} onTap={edit('end')} />
        </Chosen>
        <PeriodWheel
          key={edited}
          value={choice[edited]}
          min={edited === 'end' ? choice.start : undefined}
          onChange={(day) => this.setState(() => choice.chooseDay(edited, day))}
        />
      </>
    );
  }

  private clear() {
    this.setState(() => this.choice.clear());
  }
}

const Chosen = ({ onClear, children }: { onClear: () => void; children: ComponentChildren }) => (
  <div class="flex items-center pl-[15px] text-base">
    {children}
    <Tappable class="p-[15px]" aria-label="清除" onTap={onClear}>
      <AssetImage src={ZelvoThemeAssets.usePictures('icon_delete')} class="size-5" />
    </Tappable>
  </div>
);

interface FieldProps {
  text?: string;
  hint: string;
  isEdited: boolean;
  onTap?: () => void;
}

const Field = ({ text, hint, isEdited, onTap }: FieldProps) => (
  <Tappable
    class={`min-w-0 flex-1 border-b py-2 text-center whitespace-nowrap ${isEdited ? 'border-TeambuyColorGradientStart' : 'border-TextColor'} ${
      isEdited && text ? 'text-TeambuyColorGradientStart' : ''
    }`}
    onTap={onTap}
  >
    {text ?? hint}
  </Tappable>
);

const units = ['年', '月', '日'];

const PeriodWheel = (wheel: DateWheelProps) => (
  <div class="mt-5 text-[22px] text-TextBlackColor">
    <DateWheel
      {...wheel}
      height={210}
      rowHeight={36}
      label={(number, part) =>
        String(number).padStart(2, '0') + (AppStatusHolder.gCurrentSupportLocale === 1 ? units[part] : '')
      }
    />
  </div>
);
