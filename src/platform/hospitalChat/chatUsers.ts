import axios from 'axios';
import { settings } from '../../utils/settings';

const ANSWER_TIME = 60_000;

export type Metadata = Record<string, string>;
/** The doctor's account, and the token that opens it */
export type ChatUser = { id: number | string; key: string };
type PushType = 'gcm' | 'apns';

const client = axios.create({
  baseURL: `${settings.hospitalChat.serviceRoot}/v3/users/`,
  timeout: ANSWER_TIME,
  headers: { 'Content-Type': 'application/json' },
});

const as = ({ key }: ChatUser) => ({ headers: { 'Api-Token': key } });

/** The users of the web chat that two partner hospitals run. */
export const chatUsers = {
  async getMetadata(user: ChatUser) {
    const { data } = await client.get<Metadata>(`${user.id}/metadata`, as(user));
    return data;
  },
  /** For keys that the user has. */
  changeMetadata: (user: ChatUser, metadata: Metadata) =>
    client.put(`${user.id}/metadata`, { metadata }, as(user)),
  /** For keys that he lacks. */
  addMetadata: (user: ChatUser, metadata: Metadata) =>
    client.post(`${user.id}/metadata`, { metadata }, as(user)),
  addPushToken(user: ChatUser, type: PushType, token: string) {
    const body = type === 'apns' ? { apns_device_token: token } : { gcm_reg_token: token };
    return client.post(`${user.id}/push/${type}`, body, as(user));
  },
  removePushToken: (user: ChatUser, type: PushType, token: string) =>
    client.delete(`${user.id}/push/${type}/${encodeURIComponent(token)}`, as(user)),
};
