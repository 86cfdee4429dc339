import { GlobalParams } from '@/core/GlobalParams';
import { type Id, isObject, type JsonObject, jsonText, Real } from '@/models/json';
import { type ModelOf, recordsIn } from '@/models/record';
import { parameters } from './parameters';
import { ZelvoRequestManager } from './ZelvoRequestManager';
import { failure, type HttpCall, type HttpResponse, zelvoRequest } from './zelvoRequest';

type Value = Id | string | boolean | null;

/**
 * The type of a request's parameters, for example `Params<'id' | 'type'>`. All parameters are optional, and `token` is
 * always allowed.
 */
export type Params<Names extends string> = { [Name in Names | 'token']?: Value | readonly Value[] };

export interface ZelvoApiPaginated {
  total: number;
  more: number;
  count: number;
}

/**
 * Time (ms) to wait for a cached response before the request is sent as well. Whichever response is available first is
 * then used.
 */
const cacheTimeout = 100;

/** If the request fails, the cached response is used instead, unless reading it takes longer than this time (ms). */
const cacheTimeoutAfterFailure = 5000;

const wait = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

const codeOf = ({ code }: JsonObject) =>
  code instanceof Real || typeof code === 'number' ? Number(code) : undefined;

const succeeded = (data: JsonObject) => codeOf(data) === 0;

const whole = (value: unknown) => (Number.isInteger(value) ? (value as number) : 0);

/**
 * The base class of all requests to the mall's API. Create a request with its parameters and await `handle()`, which
 * never throws. Then check `isSuccess()` and read the response.
 */
export abstract class ZelvoBaseRequest<Parameters extends object = JsonObject> {
  abstract endpoint: string;
  /** Name under which responses are cached. By default, this is the endpoint. */
  name = '';
  /**
   * True if successful responses are cached. A request with the same parameters then uses the cached response for
   * `cacheInvalidTime` seconds.
   */
  cacheEnable = false;
  cacheInvalidTime = 600;
  /** Returns whether the data of a successful response is worth caching. By default, only lists are. */
  protected isUseful: (data: unknown) => boolean = Array.isArray;
  /** Whether POST requests are signed, too. GET requests are always signed if there is an API key. */
  needEncrpy = false;
  response?: HttpResponse;
  private sentToken?: string;
  private wholeUrl?: string;

  constructor(
    private given?: Parameters,
    readonly token?: string,
  ) {}

  /** Returns the parameters that are sent by default. */
  protected defaults(): JsonObject {
    return {};
  }

  protected extraHeaders(): Record<string, string> {
    return {};
  }

  /** Returns the token to send if the request was created without one. By default, this is the login token. */
  protected initToken() {
    return GlobalParams.current?.token;
  }

  /** Changes the endpoint. If `wholeUrl` is true, the request is sent to `baseUrl + url` instead of the mall's API. */
  setApiUrl(url: string, { baseUrl = '', wholeUrl = false } = {}) {
    this.endpoint = wholeUrl ? '' : url;
    this.wholeUrl = wholeUrl ? baseUrl + url : undefined;
    return this;
  }

  /** Replaces the parameters that were passed to the constructor or to an earlier `setData` call. */
  setData(data?: Parameters) {
    this.given = data;
    return this;
  }

  get requestData() {
    return parameters(this.defaults(), this.given as JsonObject | undefined);
  }

  /** The endpoint and all parameters as text. Two requests with the same `fingerprint` are identical. */
  get fingerprint() {
    return this.endpoint + jsonText(this.requestData);
  }

  get fullUrl() {
    return this.wholeUrl ?? ZelvoRequestManager.manager.BaseUrl + this.endpoint;
  }

  /** @param options.token The token to send instead of the login token. Pass an empty string to send no token. */
  async handle(options: { get?: boolean; token?: string } = {}): Promise<this> {
    // Other servers must not get the login token.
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
      // If the request fails, the cached response is used instead. It might still be loading, so wait for it.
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

  /**
   * Like `isSuccess`, but also true if the mall has carried out only a part of the request. Payments from the balance
   * override this method: if the balance is too low, the rest still has to be paid with WeChat.
   */
  isTaken() {
    return this.isSuccess();
  }

  /** Whether the user is still the same as when the request was sent. */
  get isOfPresentUser() {
    return (this.sentToken ?? '') === (GlobalParams.current?.token ?? '');
  }

  /** Whether the mall has responded. Without a response, the mall might still have carried out the request. */
  get hasAnswer() {
    return this.response?.statusCode !== undefined;
  }

  /** The code in the response, or undefined if there is none. 0 means success. */
  get code() {
    return this.response && codeOf(this.response.data);
  }

  getData(): unknown {
    return this.response?.data.data;
  }

  /**
   * Returns the response data as a record, or undefined after a failure. Data that doesn't fit the record counts as a
   * failure. `codes` lists the response codes that count as a success, because some endpoints also send data with a
   * code other than 0.
   */
  answer<Model>(model: ModelOf<Model>, { codes = [0] } = {}): Model | undefined {
    return this.readable((data) => model.fromJson(data), codes);
  }

  /**
   * Returns the response data as a list of records, or undefined after a failure. If the data isn't a list, the result
   * is an empty list for lenient records, and undefined for strict records.
   */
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

  /** Returns the error message for the shopper. */
  getErrInfo() {
    const data = this.getData();
    return (isObject(data) && typeof data.msg === 'string' && data.msg) || '未知错误';
  }

  /** Whether the login has expired. If so, the mall's error message contains the name of the login header. */
  get isLoginExpired() {
    return this.getErrInfo().includes('x-mavrin-authorization');
  }

  /**
   * Returns the paging information in the response. `total` is the length of the whole list, and `more` is 1 if another
   * page follows.
   */
  getPaginated(): ZelvoApiPaginated {
    const paginated = this.response?.data.paginated;
    const { total, more, count } = isObject(paginated) ? paginated : {};
    return { total: whole(total), more: whole(more), count: whole(count) };
  }

  /** Deletes all responses that are cached under this request's `name`. Does nothing before `handle` has finished. */
  async clearCache() {
    if (!this.cacheEnable || !this.response) return;
    const { ZelvoCacheManager } = await import('./ZelvoCacheManager');
    await ZelvoCacheManager.deleteCacheByName(this.name || this.endpoint);
  }
}
