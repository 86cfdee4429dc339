import { ZelvoBaseConfig } from '@/app/ZelvoBaseConfig';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { onHostCall } from '@/host/hostCalls';
import { launchText } from '@/host/launchText';
import { firstLaunch } from './simulator/launch';

// For pieces that call the mall: the launch object of the host that opened them or, without one, the simulator's.
const text = launchText();
ZelvoBaseConfig.init(text === '/' ? firstLaunch : JSON.parse(text));
document.documentElement.dataset.look = GlobalParams.current?.getSkinMode === 'night' ? 'night' : 'day';

// Pages that take money hear how it ended.
onHostCall('FlutterPayState', (report) => {
  const { paystatus } = report as { paystatus: string };
  ZelvoEventBus.eventBus.fire(new PayStatusModel(paystatus === 'yes'));
});
