import axios, { AxiosError } from 'axios';
import { DeviceEventEmitter } from 'react-native';
import { serverClock } from '../utils/serverClock';
import { AuthRequest } from './AuthRequest';
import { REQUEST_TIMEOUT } from './BaseRequest';
import { tidyFields } from './tidyFields';

/** Raised with the refused token when the server answers 401 to an endpoint, see `watchExpiry`. */
export const INVALID_TOKEN = 'INVALID_TOKEN';

const registry = { AuthRequest };

/** Makes what sends requests for one session to one REST root; the current one is `$rf`. */
export class RequestFactory {
  constructor(
    private readonly session: { jwtToken: string; userID?: number } | null,
    readonly baseURL: string,
  ) {}

  /** Nothing without a session, so that services can give up quietly. */
  getRequest(name: keyof typeof registry): AuthRequest | undefined {
    const EndpointClass = registry[name];
    if (!EndpointClass) throw new Error(`Invalid request class name: ${name}`);
    const client = this.getClient();
    client?.interceptors.response.use(undefined, (failure: AxiosError) => {
      if (failure.response?.status === 401)
        DeviceEventEmitter.emit(INVALID_TOKEN, this.session?.jwtToken);
      return Promise.reject(failure);
    });
    return client && new EndpointClass(client);
  }

  /**
   * Its answers 401 don't end the session: they may come from an outside service that refuses the
   * doctor.
   */
  getClient() {
    if (!this.session) return undefined;
    const client = axios.create({
      ...tidyFields,
      baseURL: this.baseURL,
      timeout: REQUEST_TIMEOUT,
      headers: {
        'Content-Type': 'application/json',
        Accept: 'application/json',
        Authorization: `Bearer ${this.session.jwtToken}`,
      },
    });
    client.interceptors.response.use(serverClock.hear);
    client.interceptors.response.use(
      (answer) => this.unlessOvertaken(answer),
      (failure) => Promise.reject(this.unlessOvertaken(failure)),
    );
    return client;
  }

  /**
   * What an action still has to send after an answer goes out in the name of whoever is signed in by
   * then. Where that is another doctor, the answer counts as lost, and the action ends.
   */
  private unlessOvertaken<Answer>(answer: Answer) {
    const [own, present] = [this.session?.userID, $rf.session?.userID];
    if (own && present && own !== present)
      throw new AxiosError('Another doctor has signed in', AxiosError.ECONNABORTED);
    return answer;
  }
}
