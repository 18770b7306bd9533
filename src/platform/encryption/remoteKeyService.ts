import axios, { type AxiosError } from 'axios';
import { tokenClaims } from '../../utils/tokenClaims';
import type { GroupRecord, KeyService } from './records';
import { unreachable } from './unreachable';

const TIMEOUT = 20_000;

/** Whom a token of the service stands for. */
export const identityOf = (token: string) => {
  const identity = token ? tokenClaims(token).identity : undefined;
  if (typeof identity !== 'string') throw new Error('The token names nobody');
  return identity;
};

/** The service has said nothing of the request itself: it is down, slow or overrun. */
const isNoAnswer = (status = 0) => status >= 500 || [0, 408, 429].includes(status);

const groupPath = (id: string) => `groups/${encodeURIComponent(id)}`;

/** Gives another token than one that was refused: a new password ends those from before. */
export type GetToken = (refused?: string) => Promise<string>;

/** The service over HTTP. Its refusals come as errors with their `name`. */
export const remoteKeyService = (address: string, getToken: GetToken): KeyService => {
  const send = async <Reply>(
    method: string,
    path: string,
    data?: object,
    params?: object,
    refused?: string,
  ): Promise<Reply> => {
    const url = `${address}api/encryption/${path}`;
    let token = '';
    try {
      token = await getToken(refused);
      const headers = { Authorization: `Bearer ${token}` };
      const reply = await axios.request<Reply>({
        method,
        url,
        data,
        params,
        headers,
        timeout: TIMEOUT,
      });
      return reply.data;
    } catch (failure) {
      // Not the failure itself: it carries the token.
      const { message, response } = failure as AxiosError<{ name?: string; message?: string }>;
      if (response?.status === 401 && token && !refused)
        return send(method, path, data, params, token);
      const refusal = isNoAnswer(response?.status) ? unreachable : response?.data;
      throw Object.assign(new Error(message), refusal?.name && refusal);
    }
  };

  return {
    findCards: (identities) => send('GET', 'cards', undefined, { identities: identities.join() }),
    register: (key) => send('POST', 'key', { key }),
    replaceKey: (key) => send('PUT', 'key', { key }),
    unregister: () => send('DELETE', 'key'),
    loadBackup: async () => (await send<{ backup: string | null }>('GET', 'backup')).backup,
    saveBackup: (backup, key) => send('PUT', 'backup', { backup, key }),
    deleteBackup: () => send('DELETE', 'backup'),
    loadGroup: async (id, from) =>
      (await send<{ group: GroupRecord | null }>('GET', groupPath(id), undefined, { from })).group,
    addTicket: (id, ticket) => send('POST', groupPath(id), ticket),
    deleteGroup: (id) => send('DELETE', groupPath(id)),
  };
};
