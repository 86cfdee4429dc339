import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { showAlert } from '@/toolkit/showAlert';
import { changeOrderState, type OrderProps } from './orderSteps';

const steps = {
  refuse: { status: -1, text: '拒绝', question: '确定拒绝该易物订单?' },
  agree: { status: 1, text: '同意', question: '确定同意该易物订单?' },
  confirmReceipt: { status: 3, text: '确认收货', question: '确认收货' },
};

interface StepButtonProps extends OrderProps {
  step: keyof typeof steps;
}

/**
 * A button for one of the shopper's next steps. A dialog asks for confirmation first, because the step can't be undone.
 */
export function StepButton({ step, ...order }: StepButtonProps) {
  const { status, text, question } = steps[step];
  const ask = () =>
    showAlert({ title: '提示', message: question, buttons: [{ text: '取消' }, { text: '确认' }] }).closed;
  const look = step === 'refuse' ? { filled: false, color: '#999999' } : {};
  return (
    <RoundButtonWidget
      {...look}
      text={text}
      class="min-w-[90px]"
      onTap={() => changeOrderState(order, { status }, ask)}
    />
  );
}
