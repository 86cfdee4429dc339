import { showAlert } from '@/toolkit/showAlert';
import type { Results } from './things';

export async function explainLostAnswer({ label, open }: Results) {
  const alert = showAlert({
    title: '提示',
    message: '网络异常，没有收到提交结果。请先查看是否已提交成功，以免重复提交。',
    buttons: [{ text: label }],
  });
  await alert.closed;
  open();
}
