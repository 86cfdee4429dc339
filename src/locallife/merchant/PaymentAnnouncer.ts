import { NoticeSocket } from '@/core/NoticeSocket';
import type { Id } from '@/models/json';
import { SoundPlayer, type SoundState } from '@/platform/SoundPlayer';

/**
 * Announces customers' payments aloud. The mall sends a recording for each payment. The next recording is requested
 * when the previous one has ended.
 */
export class PaymentAnnouncer {
  private state: SoundState = 'completed';
  private player = new SoundPlayer((state) => this.follow(state));
  private socket: NoticeSocket;

  /** @param store The id of the store whose payments are announced. */
  constructor(readonly store: Id | '') {
    this.socket = new NoticeSocket('storeservice', store, (type, { data }) => {
      if (type === '2' && this.state === 'completed') this.socket.ask('2');
      if (type !== '3' || typeof data !== 'string' || !data) return;
      console.log('接收使用通知:', data);
      this.player.play(data);
    });
  }

  private follow(state: SoundState) {
    this.state = state;
    if (state !== 'completed') return;
    this.socket.ask('2');
    console.log('[blog] 播放完成，发送获取更多');
  }

  close() {
    this.socket.close();
    this.player.release();
  }
}
