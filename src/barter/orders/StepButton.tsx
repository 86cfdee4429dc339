import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { showAlert } from '@/toolkit/showAlert';
import { barterSteps } from './orderSteps';

const steps = {
  refuse: { text: '拒绝', question: '确定拒绝该易物订单?' },
  agree: { text: '同意', question: '确定同意该易物订单?' },
  confirmReceipt: { text: '确认收货', question: '确认收货' },
};

interface StepButtonProps {
  step: keyof typeof steps;
  /** Gets one of `barterSteps`. */
  onStep: (status: number) => void;
}

/** For a step that can't be taken back: it is asked for once more. */
export function StepButton({ step, onStep }: StepButtonProps) {
  const { text, question } = steps[step];
  const confirm = () =>
    showAlert({
      title: '提示',
      message: question,
      buttons: [{ text: '取消' }, { text: '确认', onTap: () => onStep(barterSteps[step]) }],
    });
  const look = step === 'refuse' ? { filled: false, color: '#999999' } : {};
  return <RoundButtonWidget {...look} text={text} class="min-w-[90px]" onTap={confirm} />;
}
