import { onlineManager } from '@tanstack/react-query';
import { AxiosError, type AxiosInstance } from 'axios';
import { alert } from '../utils/alert';
import { uploadPatiently } from '../utils/files/uploadPatiently';
import { NETWORK_ERROR } from '../utils/isNetworkFailure';
import { hideNetworkToast, hidePageToast, showNetworkToast, showPageToast } from './networkToast';
import type { Params, RequestFailure } from './records/reply';

export const REQUEST_TIMEOUT = 60_000;

/** The code may be a text. One without `data` beside it belongs to a record, such as a bed. */
const envelopeOf = (body?: { code?: unknown; data?: unknown }) => {
  if (body?.code === '200' && 'data' in body) return { ...body, code: 200 };
  return body?.code === 200 ? body : undefined;
};

type Request = Parameters<AxiosInstance['request']>[0];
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
   * Resolves with the body if it has `code` 200, otherwise with the whole response (`status`,
   * `data`). `backEnd()` hides this difference.
   */
  private send<Reply>(
    request: Request,
    toastOnNetwork: boolean,
    alertOnError: boolean,
  ): Promise<Reply> {
    const wasOffline = !onlineManager.isOnline();
    return new Promise((resolve, reject) => {
      this.answerTo(request).then(
        (reply) => {
          // The phone isn't always right about that.
          if (wasOffline) onlineManager.setOnline(true);
          if (request.method !== 'GET') hideNetworkToast();
          else hidePageToast();
          resolve((envelopeOf(reply.data) ?? reply) as Reply);
        },
        (failure: RequestFailure) => {
          // Android tells of a server that took too long as of a lost line, but for this word.
          if (failure.request?.responseText === 'timeout') failure.code = AxiosError.ECONNABORTED;
          if (failure.message === NETWORK_ERROR && toastOnNetwork) {
            if (request.method !== 'GET') showNetworkToast();
            // Without any network, the strip at the top says so.
            else if (onlineManager.isOnline()) showPageToast();
            reject({ message: NETWORK_ERROR, code: failure.code } satisfies RequestFailure);
          } else this._errorHandler(reject, failure, alertOnError);
        },
      );
    });
  }

  /** Files may need more than a minute on a slow line. */
  private answerTo(request: Request) {
    if (!(request.data instanceof FormData)) return this.client.request(request);
    return uploadPatiently(REQUEST_TIMEOUT, (signal, onUploadProgress) =>
      this.client.request({ ...request, timeout: 0, signal, onUploadProgress }),
    );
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
