import { MethodChannel } from '@/host/MethodChannel';

const channel = new MethodChannel('zelvo_channels/flutter/platform', { optional: true });

export const ZelvoSystemNavigator = {
  /** Asks the app to close the module, because there is no page left to go back to. */
  async pop() {
    await channel.invoke('SystemNavigator.pop');
  },
};
