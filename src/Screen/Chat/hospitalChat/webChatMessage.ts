import { JsonString } from '../../../utils/text';

export type WebChatMessageKey =
  | 'CLOSE_APP'
  | 'GO_BACK'
  | 'SHOW_QR'
  | 'SCAN_QR'
  | 'OPEN_HEALTH_RECORDS'
  | 'OPEN_LINK'
  | 'OPEN_PDF';

/** What the page asks of the app; each kind fills the fields that it needs. */
export type WebChatMessage = {
  key: WebChatMessageKey;
  channelUrl: string;
  person_id: string | number;
  url: string;
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Nothing for what isn't a message. The page comes from others: its fields may hold anything. */
export const readWebChatMessage = (data: unknown): WebChatMessage | undefined => {
  const sent = JsonString<Record<string, unknown>>(textOf(data));
  if (typeof sent?.key !== 'string') return undefined;
  const { key, channelUrl, person_id, url } = sent;
  return {
    key: key as WebChatMessageKey,
    channelUrl: textOf(channelUrl),
    person_id: typeof person_id === 'number' ? person_id : textOf(person_id),
    url: textOf(url),
  };
};
