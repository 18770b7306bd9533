import { onlineManager } from '@tanstack/react-query';
import type { AxiosInstance } from 'axios';
import { alert } from '../utils/alert';
import { NETWORK_ERROR } from '../utils/isNetworkFailure';
import { hideToast, showToast } from '../utils/showToast';
import type { Params, RequestFailure } from './records/reply';

export const REQUEST_TIMEOUT = 60_000;

const NETWORK_TOAST_TIME = 10_000;

/** The same words in every language, as the doctors know them. */
const BAD_CONNECTION = 'Kết nối của bạn không ổn định. Vui lòng kiểm tra lại.';

const showBadConnection = () =>
  showToast(true, 'success', 'Thông báo', BAD_CONNECTION, NETWORK_TOAST_TIME);

/** As long as it says why something wasn't done, a page that can be read doesn't take it back. */
let reasonStandsUntil = 0;

/** For what the doctor wanted to do, and couldn't. */
export const showNetworkToast = () => {
  reasonStandsUntil = Date.now() + NETWORK_TOAST_TIME;
  showBadConnection();
};

/** For when it is told, or over, where the doctor looks. */
export const hideNetworkToast = () => hideToast(BAD_CONNECTION);

type Fail = (failure: RequestFailure) => void;

/** The four verbs with the app's rules for replies and failures. */
export class BaseRequest {
  constructor(private readonly client: AxiosInstance) {}

  get<Reply>(path: string, params?: Params, alertOnError = true, toastOnNetwork = true) {
    return this.send<Reply>({ method: 'GET', url: path, params }, toastOnNetwork, alertOnError);
  }

  post<Reply>(path: string, body: object = {}, headers?: Headers, toastOnNetwork = true) {
    return this.change<Reply>('POST', path, body, headers, toastOnNetwork);
  }

  put<Reply>(path: string, body: object = {}, headers?: Headers, toastOnNetwork = true) {
    return this.change<Reply>('PUT', path, body, headers, toastOnNetwork);
  }

  delete<Reply>(path: string, body: object = {}, headers?: Headers, toastOnNetwork = true) {
    return this.change<Reply>('DELETE', path, body, headers, toastOnNetwork);
  }

  private change<Reply>(
    method: string,
    url: string,
    data: object,
    headers: Headers | undefined,
    toastOnNetwork: boolean,
  ) {
    const request = { method, url, data, headers, timeout: REQUEST_TIMEOUT };
    return this.send<Reply>(request, toastOnNetwork, false);
  }

  /**
   * A body with `code` 200 goes to the caller itself, any other answer as a whole: callers of such
   * services test `status` and read the body under `data`.
   */
  private send<Reply>(
    request: Parameters<AxiosInstance['request']>[0],
    toastOnNetwork: boolean,
    alertOnError: boolean,
  ): Promise<Reply> {
    return new Promise((resolve, reject) => {
      this.client.request(request).then(
        (reply) => {
          if (request.method !== 'GET' || Date.now() > reasonStandsUntil) hideNetworkToast();
          resolve(reply.data?.code === 200 ? reply.data : reply);
        },
        (failure: RequestFailure) => {
          if (failure.message === NETWORK_ERROR && toastOnNetwork) {
            // A page says itself that it couldn't be read, below the strip for a phone without a network.
            if (request.method !== 'GET') showNetworkToast();
            else if (onlineManager.isOnline()) showBadConnection();
            reject({ message: NETWORK_ERROR } satisfies RequestFailure);
          } else this._errorHandler(reject, failure, alertOnError);
        },
      );
    });
  }

  _errorHandler(fail: Fail, failure: RequestFailure, alertOnError: boolean) {
    if (alertOnError && failure.message === NETWORK_ERROR) {
      alert('Lỗi!!!', 'Vui lòng kiểm tra lại kết nối internet và thử lại', [{ text: 'OK' }]);
    }
    fail(failure);
  }
}

type Headers = Record<string, string>;

/** What an endpoint family extends, see `AuthRequest`. */
// biome-ignore lint/suspicious/noExplicitAny: a mixin's constructor takes whatever its base takes
export type RequestClass = new (...args: any[]) => BaseRequest;
