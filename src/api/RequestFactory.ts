import axios, { type AxiosError } from 'axios';
import { DeviceEventEmitter } from 'react-native';
import type { Session } from '../store/records';
import { AuthRequest } from './AuthRequest';
import { REQUEST_TIMEOUT } from './BaseRequest';

/** Raised with the refused token for every answer 401; the navigator signs the doctor out on it. */
export const INVALID_TOKEN = 'INVALID_TOKEN';

const registry = { AuthRequest };

/** Makes endpoint objects for one session and one REST root; the current one is `$rf`. */
export class RequestFactory {
  constructor(
    private readonly auth_stack: Session | null,
    private readonly baseURL: string,
  ) {}

  /** Nothing without a session, so that services can give up quietly. */
  getRequest(name: keyof typeof registry): AuthRequest | undefined {
    const EndpointClass = registry[name];
    if (!EndpointClass) throw new Error(`Invalid request class name: ${name}`);
    if (!this.auth_stack) return undefined;
    const { jwtToken } = this.auth_stack;

    const client = axios.create({
      baseURL: this.baseURL,
      timeout: REQUEST_TIMEOUT,
      headers: {
        'Content-Type': 'application/json',
        Accept: 'application/json',
        Authorization: `Bearer ${jwtToken}`,
      },
    });
    client.interceptors.response.use(undefined, (failure: AxiosError) => {
      if (failure.response?.status === 401) DeviceEventEmitter.emit(INVALID_TOKEN, jwtToken);
      return Promise.reject(failure);
    });
    return new EndpointClass(client);
  }
}
