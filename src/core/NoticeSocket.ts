import { type Id, isObject, type JsonObject, jsonText } from '@/models/json';
import { openSocket, type Socket } from '@/platform/socket';
import { GlobalParams } from './GlobalParams';

/** How each page that hears notices writes to the console. */
const logs = {
  discount: { asked: '发送握手数据:', alive: '发送心跳相应' },
  storeservice: { asked: '[blog] 发送数据拉取:', alive: '[blog] 发送心跳相应' },
};

/**
 * The notices that the mall sends to a page while it is open. The server greets with "1" and looks now and then
 * whether the page is alive; both are answered here. Where the app names no notice server, none come.
 */
export class NoticeSocket {
  private readonly socket?: Socket;

  constructor(
    private readonly page: keyof typeof logs,
    /** By what the server knows the page: a user or a store. */
    private readonly bid: Id | '' | null,
    private readonly onNotice: (type: string, notice: JsonObject) => void,
  ) {
    const host = GlobalParams.current?.getNoticeHost;
    if (host) this.socket = openSocket(host, (text) => this.hear(text));
  }

  /** Tells the server who is here and what is wanted: "2" the next announcement. */
  ask(type: string) {
    const text = jsonText({ bid: this.bid, type });
    this.socket?.send(text);
    console.log(logs[this.page].asked + text);
  }

  close() {
    this.socket?.close();
  }

  private hear(text: string) {
    console.log(`[blog] ${this.page} socket :${text}`);
    const notice = readNotice(text);
    if (typeof notice?.type !== 'string') return;
    if (notice.type === '1') this.ask('1');
    else if (notice.type === 'addauction') {
      this.socket?.send(jsonText({ type: 'addauction' }));
      console.log(logs[this.page].alive);
    } else this.onNotice(notice.type, notice);
  }
}

function readNotice(text: string) {
  try {
    const notice: unknown = JSON.parse(text);
    return isObject(notice) ? notice : undefined;
  } catch {
    return undefined;
  }
}
