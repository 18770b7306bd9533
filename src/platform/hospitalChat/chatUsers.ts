import axios from 'axios';
import { settings } from '../../utils/settings';

const ANSWER_TIME = 60_000;

const { serviceRoot, serviceKey } = settings.hospitalChat;

export type Metadata = Record<string, string>;
/** The doctor's account. */
export type UserId = number | string;
type PushType = 'gcm' | 'apns';

const client = axios.create({
  baseURL: `${serviceRoot}/v3/users/`,
  timeout: ANSWER_TIME,
  headers: { 'Content-Type': 'application/json', 'Api-Token': serviceKey },
});

/** The users of the web chat that two partner hospitals run. */
export const chatUsers = {
  async getMetadata(userId: UserId) {
    const { data } = await client.get<Metadata>(`${userId}/metadata`);
    return data;
  },
  /** For keys that the user has. */
  changeMetadata: (userId: UserId, metadata: Metadata) =>
    client.put(`${userId}/metadata`, { metadata }),
  /** For keys that he lacks. */
  addMetadata: (userId: UserId, metadata: Metadata) =>
    client.post(`${userId}/metadata`, { metadata }),
  addPushToken(userId: UserId, type: PushType, token: string) {
    const body = type === 'apns' ? { apns_device_token: token } : { gcm_reg_token: token };
    return client.post(`${userId}/push/${type}`, body);
  },
  removePushToken: (userId: UserId, type: PushType, token: string) =>
    client.delete(`${userId}/push/${type}/${encodeURIComponent(token)}`),
};
