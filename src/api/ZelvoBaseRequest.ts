import { GlobalParams } from '@/core/GlobalParams';
import { type Id, isObject, type JsonObject, jsonText, Real } from '@/models/json';
import { type ModelOf, recordsIn } from '@/models/record';
import { parameters } from './parameters';
import { ZelvoRequestManager } from './ZelvoRequestManager';
import { failure, type HttpCall, type HttpResponse, zelvoRequest } from './zelvoRequest';

type Value = Id | string | boolean | null;

/** Parameters of a request by name, each of them optional. */
export type Params<Names extends string> = { [Name in Names | 'token']?: Value | readonly Value[] };

export interface ZelvoApiPaginated {
  total: number;
  more: number;
  count: number;
}

/** So long (ms) a call waits for its kept answer. Then the mall is asked as well, and what comes first counts. */
const cacheTimeout = 100;

/** So long (ms) after its start a call that has failed still waits for its kept answer. */
const cacheTimeoutAfterFailure = 5000;

const wait = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

const codeOf = ({ code }: JsonObject) =>
  code instanceof Real || typeof code === 'number' ? Number(code) : undefined;

const succeeded = (data: JsonObject) => codeOf(data) === 0;

const whole = (value: unknown) => (Number.isInteger(value) ? (value as number) : 0);

/**
 * A call of the mall's API; each endpoint has a subclass. Give it parameters, await `handle`, which never fails,
 * then ask `isSuccess` and read the answer.
 */
export abstract class ZelvoBaseRequest<Parameters extends object = JsonObject> {
  abstract endpoint: string;
  /** Under which name answers are kept, see `cacheEnable`. */
  name = '';
  /** Answers successful calls with the same parameters again from the phone, for so many seconds. */
  cacheEnable = false;
  cacheInvalidTime = 600;
  /** What a page can use of a successful answer's data: only then is the answer kept. */
  protected isUseful: (data: unknown) => boolean = Array.isArray;
  /** Signs the address, when the host gave an API key. */
  needEncrpy = false;
  response?: HttpResponse;
  private sentToken?: string;
  private wholeUrl?: string;

  constructor(
    private given?: Parameters,
    readonly token?: string,
  ) {}

  /** What is sent unless the caller gives another value. */
  protected defaults(): JsonObject {
    return {};
  }

  /** Headers of this endpoint alone. */
  protected extraHeaders(): Record<string, string> {
    return {};
  }

  /** The login token of a call that was given none. */
  protected initToken() {
    return GlobalParams.current?.token;
  }

  /** Another endpoint for the next calls or, with `wholeUrl`, an address on another server. */
  setApiUrl(url: string, { baseUrl = '', wholeUrl = false } = {}) {
    this.endpoint = wholeUrl ? '' : url;
    this.wholeUrl = wholeUrl ? baseUrl + url : undefined;
    return this;
  }

  /** Replaces the parameters that were given before. */
  setData(data?: Parameters) {
    this.given = data;
    return this;
  }

  get requestData() {
    return parameters(this.defaults(), this.given as JsonObject | undefined);
  }

  /** What is asked for, to the last value. */
  get wish() {
    return this.endpoint + jsonText(this.requestData);
  }

  get fullUrl() {
    return this.wholeUrl ?? ZelvoRequestManager.manager.BaseUrl + this.endpoint;
  }

  /** @param options.token A login that may no longer be in force; empty: a guest asks. */
  async handle(options: { get?: boolean; token?: string } = {}): Promise<this> {
    // The login token belongs to the mall alone.
    const token =
      this.token ?? (this.wholeUrl === undefined ? (options.token ?? this.initToken()) : undefined);
    this.sentToken = token;
    const call: HttpCall = {
      method: options.get ? 'GET' : 'POST',
      url: this.fullUrl,
      header: { ...ZelvoRequestManager.manager.apiHeader(token), ...this.extraHeaders() },
      data: this.requestData,
    };
    this.response = await (this.cacheEnable ? this.cached(call) : this.send(call)).catch(() => failure);
    return this;
  }

  private async cached(call: HttpCall) {
    const cache = import('./ZelvoCacheManager').then(
      ({ ZelvoCacheManager }) => new ZelvoCacheManager(this.name || this.endpoint, call),
      () => undefined,
    );
    const kept = cache.then((cache) => cache?.read(this.cacheInvalidTime));
    const tooLate = wait(cacheTimeoutAfterFailure);
    const atOnce = await Promise.race([kept, wait(cacheTimeout)]);
    if (atOnce) return atOnce;
    const answer = this.send(call).then(async (response) => {
      // A dead line fails sooner than the phone finds what it has kept.
      if (!succeeded(response.data)) return (await Promise.race([kept, tooLate])) ?? response;
      if (this.isUseful(response.data.data)) cache.then((cache) => cache?.write(response));
      return response;
    });
    return Promise.race([answer, kept.then((response) => response ?? answer)]);
  }

  private async send(call: HttpCall) {
    const { ApiKey } = ZelvoRequestManager.manager;
    if (!ApiKey || !(this.needEncrpy || call.method === 'GET')) return zelvoRequest(call);
    const { endpoint } = this;
    const { signedUrl } = await import('./signedUrl');
    return zelvoRequest({ ...call, url: signedUrl(call.url, endpoint, ApiKey) });
  }

  isSuccess() {
    return !!this.response && succeeded(this.response.data);
  }

  /** Whether the mall has done what it was asked for, or a part of it. */
  isTaken() {
    return this.isSuccess();
  }

  /** Nobody has signed in or out since the call: what it tells of the user is still true. */
  get isOfPresentUser() {
    return (this.sentToken ?? '') === (GlobalParams.current?.token ?? '');
  }

  /** Whether the mall has answered at all. If not, nobody knows whether it has done what it was asked for. */
  get hasAnswer() {
    return this.response?.statusCode !== undefined;
  }

  /** The answer's code, if it has one; 0 is a success. */
  get code() {
    return this.response && codeOf(this.response.data);
  }

  getData(): unknown {
    return this.response?.data.data;
  }

  /**
   * The answer's data as a record; none after a failure, or when the data is not such a record. Some endpoints give
   * data with other codes than 0 too.
   */
  answer<Model>(model: ModelOf<Model>, { codes = [0] } = {}): Model | undefined {
    return this.readable((data) => model.fromJson(data), codes);
  }

  /** Likewise for data that is a list of such records. Lenient ones are read from whatever stands there. */
  answerList<Model>(model: ModelOf<Model>): Model[] | undefined {
    return this.readable((data) =>
      model.isStrict ? (data as unknown[]).map((entry) => model.fromJson(entry)) : recordsIn(data, model),
    );
  }

  protected readable<T>(reading: (data: unknown) => T, codes = [0]): T | undefined {
    if (this.code === undefined || !codes.includes(this.code)) return undefined;
    try {
      return reading(this.getData());
    } catch (error) {
      console.error(error);
      return undefined;
    }
  }

  /** What to tell the shopper after a failure. */
  getErrInfo() {
    const data = this.getData();
    return (isObject(data) && typeof data.msg === 'string' && data.msg) || '未知错误';
  }

  /** The mall names the header of the login when that has run out. */
  get isLoginExpired() {
    return this.getErrInfo().includes('x-mavrin-authorization');
  }

  /** The place of a list answer's page in the whole list. */
  getPaginated(): ZelvoApiPaginated {
    const paginated = this.response?.data.paginated;
    const { total, more, count } = isObject(paginated) ? paginated : {};
    return { total: whole(total), more: whole(more), count: whole(count) };
  }

  /** Forgets the kept answers of this kind of request, once it has been handled. */
  async clearCache() {
    if (!this.cacheEnable || !this.response) return;
    const { ZelvoCacheManager } = await import('./ZelvoCacheManager');
    await ZelvoCacheManager.deleteCacheByName(this.name || this.endpoint);
  }
}
