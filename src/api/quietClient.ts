import axios, { type AxiosError, type AxiosRequestConfig } from 'axios';
import { translate } from '../i18n/i18n';
import { alert } from '../utils/alert';
import { REQUEST_TIMEOUT } from './BaseRequest';
import type { PhoneKind } from './endpoints/devices';

const ACCEPTED = [200, 201, 204];

/** Services ask again until they succeed; the doctor is told once that the server fails. */
let isFailureTold = false;

/** Gives the body, or nothing when anything went wrong. */
const send = async <Body>(request: AxiosRequestConfig & { url: string }) => {
  const { baseURL } = $rf;
  // Some requests go to other servers, which must not see the session's token.
  const isOwn = !/^https?:/.test(request.url) || request.url.startsWith(baseURL);
  const headers = { 'Content-Type': 'application/json', ...request.headers };
  const validateStatus = (status: number) => ACCEPTED.includes(status);
  try {
    const client = (isOwn && $rf.getClient()) || axios;
    const settings = { baseURL, timeout: REQUEST_TIMEOUT, validateStatus };
    const { data } = await client.request<Body>({ ...settings, ...request, headers });
    isFailureTold = false;
    return data;
  } catch (failure) {
    const { response } = failure as AxiosError;
    if (response?.status !== 500 || isFailureTold) return;
    isFailureTold = true;
    alert('', translate('AppNavigation.serverError'));
  }
};

type Options = Omit<AxiosRequestConfig, 'url' | 'method' | 'data'>;

/** For requests whose failure nobody has to handle: they never reject, and give nothing instead. */
export const quietClient = {
  sendGet: <Body>(url: string, headers: Record<string, string> = {}) =>
    send<Body>({ method: 'GET', url, headers }),
  sendPost: <Body>(url: string, body: object = {}, options: Options = {}) =>
    send<Body>({ ...options, method: 'POST', url, data: body }),
  sendPut: <Body>(url: string, body: object = {}, options: Options = {}) =>
    send<Body>({ ...options, method: 'PUT', url, data: body }),
  sendDelete: <Body>(url: string, params: object = {}) =>
    send<Body>({ method: 'DELETE', url, params }),
};

export const getTokenTwilioVoice = (body: { device: PhoneKind }) =>
  quietClient.sendPost<{ data: string }>('api/core/v1/twilio-voice/token', body);

type MediaFile = { filename: string; links: { content_direct_temporary: string } };

/** `url` is the conversation service's address of the file. */
export const getMediaFileFromTwilio = (url: string, token: string) =>
  quietClient.sendGet<MediaFile>(url, { 'x-twilio-token': token });
