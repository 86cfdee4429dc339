import type { ComponentChildren } from 'preact';
import type { Notifier } from '@/toolkit/Notifier';
import { vainTaps } from '@/toolkit/taps';
import { ViewState, view } from '@/toolkit/view';

interface RestingFieldsProps {
  /** The form is being sent. */
  while: Notifier<boolean>;
  class?: string;
  children: ComponentChildren;
}

/** The fields of a form, which rest while it is sent: what goes out is what the shopper has seen at the tap. */
export const RestingFields = view(() => new RestingFieldsState());

class RestingFieldsState extends ViewState<RestingFieldsProps> {
  override initState() {
    this.redrawWith(this.props.while);
  }

  build() {
    const { while: isSent, class: place, children } = this.props;
    return (
      // Whoever taps here has tapped the loading layer away, and sees it again.
      <div onClick={() => isSent.value && vainTaps.value++}>
        <div class={place} inert={isSent.value}>
          {children}
        </div>
      </div>
    );
  }
}
