import { ZelvoBaseConfig } from '@/app/ZelvoBaseConfig';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { onHostCall } from '@/host/hostCalls';
import { launchText } from '@/host/launchText';
import { firstLaunch } from './simulator/launch';

// Showcase pages that send requests import this file. It uses the host's launch object, or else that of the simulator.
const text = launchText();
ZelvoBaseConfig.init(text === '/' ? firstLaunch : JSON.parse(text));
document.documentElement.dataset.look = GlobalParams.current?.getSkinMode === 'night' ? 'night' : 'day';

// Tells pages whether a payment has succeeded.
onHostCall('FlutterPayState', (report) => {
  const { paystatus } = report as { paystatus: string };
  ZelvoEventBus.eventBus.fire(new PayStatusModel(paystatus === 'yes'));
});
