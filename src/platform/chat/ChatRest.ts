import axios, { type AxiosError } from 'axios';
import { joinable } from '../../utils/joinable';
import type { ChatRequestError } from './records';
import { tameNames } from './tameNames';

type Options = {
  /** Milliseconds; 0 waits for ever. */
  timeout?: number;
  signal?: AbortSignal;
  headers?: Record<string, string>;
  /** How much has been sent, from 0 to 1 */
  onProgress?: (progress: number) => void;
};

/**
 * A plain error without axios's request, which contains the token and the text and must not be
 * logged.
 */
const failureOf = ({ message, response, code }: AxiosError<{ message?: string } | undefined>) => {
  const { status, data } = response ?? {};
  const failure = new Error(data?.message ?? message);
  if (code === 'ERR_CANCELED') failure.name = 'AbortError';
  // A success status means that the answer broke off half-way, which counts as no answer.
  const isRefusal = !!status && status >= 300;
  const answer = isRefusal && { response: { status, data } };
  return Object.assign(failure, { code }, answer) as ChatRequestError;
};

/**
 * The requests of one user to the chat service. What he has begun with it ends with him, and never goes
 * on in the name of the next one.
 */
export class ChatRest {
  projectKey = '';
  token = '';
  /** Milliseconds that the service has to answer. */
  timeout = 10_000;
  /**
   * New for each user and start of the app. By this id the service remembers which channels this client
   * watches.
   */
  readonly clientId = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  readonly address: () => string;
  private readonly fetchToken?: () => Promise<string>;
  private isOver = false;

  /** `fetchToken` gives another token when the service no longer takes the present one. */
  constructor(address: () => string, fetchToken?: () => Promise<string>) {
    this.address = address;
    this.fetchToken = fetchToken && joinable(fetchToken);
  }

  get credentials() {
    return { token: this.token, project_key: this.projectKey, client_id: this.clientId };
  }

  /** Answers to requests that are still under way are dropped. Returns those of the next user. */
  signOut() {
    this.token = '';
    this.isOver = true;
    const next = new ChatRest(this.address, this.fetchToken);
    return Object.assign(next, { projectKey: this.projectKey, timeout: this.timeout });
  }

  /**
   * Fetches a new token unless there already is one. Returns whether the token differs from the
   * refused one. Calls at the same time share one request.
   */
  async renewToken(refused = this.token) {
    if (!refused || !this.fetchToken) return false;
    if (refused !== this.token) return true;
    const token = await this.fetchToken().catch(() => refused);
    if (!this.isOver) this.token = token;
    return this.token !== refused;
  }

  /** Rejects with an error that has the service's `response`, if there was one. */
  async request<Reply = unknown>(...asked: Parameters<typeof this.ask>): Promise<Reply> {
    const { token } = this;
    try {
      return await this.ask<Reply>(...asked);
    } catch (failure) {
      const isExpired = (failure as ChatRequestError).response?.status === 401;
      if (!isExpired || !(await this.renewToken(token))) throw failure;
      return this.ask<Reply>(...asked);
    }
  }

  private async ask<Reply>(
    method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE',
    path: string,
    data?: object,
    { timeout = this.timeout, signal, headers, onProgress }: Options = {},
  ): Promise<Reply> {
    if (this.isOver) throw new Error('Disconnected');
    const { token, ...params } = this.credentials;
    try {
      const reply = await axios.request<Reply>({
        method,
        url: `${this.address()}/api/chat/${path}`,
        data,
        params,
        headers: { ...headers, Authorization: `Bearer ${token}` },
        timeout,
        signal,
        onUploadProgress: onProgress && (({ progress = 0 }) => onProgress(progress)),
      });
      if (!this.isOver) return tameNames(reply.data);
    } catch (failure) {
      throw failureOf(failure as AxiosError<{ message?: string }>);
    }
    throw new Error('Disconnected');
  }
}
