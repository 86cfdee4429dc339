import { ZelvoBaseConfig } from '@/app/ZelvoBaseConfig';
import { GlobalParams } from '@/core/GlobalParams';
import { launchText } from '@/host/launchText';
import { firstLaunch } from './simulator/launch';

// For pieces that call the mall: the launch object of the host that opened them or, without one, the simulator's.
const text = launchText();
ZelvoBaseConfig.init(text === '/' ? firstLaunch : JSON.parse(text));
document.documentElement.dataset.look = GlobalParams.current?.getSkinMode === 'night' ? 'night' : 'day';
