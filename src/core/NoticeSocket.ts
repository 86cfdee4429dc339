import { type Id, isObject, type JsonObject, jsonText } from '@/models/json';
import { openSocket, type Socket } from '@/platform/socket';
import { GlobalParams } from './GlobalParams';

/** The log messages for each page that receives notices. */
const logs = {
  discount: { asked: '发送握手数据:', alive: '发送心跳相应' },
  storeservice: { asked: '[blog] 发送数据拉取:', alive: '[blog] 发送心跳相应' },
};

/**
 * A connection on which a page receives notices from the mall. It replies automatically to the server's greeting ("1")
 * and heartbeats ("addauction"). If the launch object contains no notice server, no connection is opened.
 */
export class NoticeSocket {
  private readonly socket?: Socket;

  constructor(
    private readonly page: keyof typeof logs,
    /** Id of the user or store that the notices are for. */
    private readonly bid: Id | '' | null,
    private readonly onNotice: (type: string, notice: JsonObject) => void,
  ) {
    const host = GlobalParams.current?.getNoticeHost;
    if (host) this.socket = openSocket(host, (text) => this.hear(text));
  }

  /** Sends a message of the given type. "1" replies to the greeting, and "2" requests the next notice of a payment. */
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
