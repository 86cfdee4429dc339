import { Notifier } from '@/toolkit/Notifier';

export interface ZelvoMainNotifyData {
  notifyType: string;
  notifyValue?: string;
}

export class ZelvoMainNotifier extends Notifier<ZelvoMainNotifyData> {
  constructor() {
    super({ notifyType: 'DEFAULT' });
  }
}
