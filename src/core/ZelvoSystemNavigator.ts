import { MethodChannel } from '@/host/MethodChannel';

const channel = new MethodChannel('zelvo_channels/flutter/platform', { optional: true });

export const ZelvoSystemNavigator = {
  /** Asks the app to close the module. Called when the shopper leaves the last page. */
  async pop() {
    await channel.invoke('SystemNavigator.pop');
  },
};
