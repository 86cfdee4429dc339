import type { ComponentChildren } from 'preact';
import type { Notifier } from '@/toolkit/Notifier';
import { repeatedTaps } from '@/toolkit/taps';
import { ViewState, view } from '@/toolkit/view';

interface LockedFieldsProps {
  /** True while the form is being sent. */
  while: Notifier<boolean>;
  class?: string;
  children: ComponentChildren;
}

/** Locks the fields of a form while it is being sent, so that the shopper can't change what they have submitted. */
export const LockedFields = view(() => new LockedFieldsState());

class LockedFieldsState extends ViewState<LockedFieldsProps> {
  override initState() {
    this.redrawWith(this.props.while);
  }

  build() {
    const { while: isSent, class: place, children } = this.props;
    return (
      // A tap on the locked fields shows the loading layer again, in case the shopper has hidden it.
      <div onClick={() => isSent.value && repeatedTaps.value++}>
        <div class={place} inert={isSent.value}>
          {children}
        </div>
      </div>
    );
  }
}
