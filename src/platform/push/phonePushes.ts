import type { PushMessage } from './records';

/** The phone's own push service. Android's messages start a closed app; a browser has none. */
export const phonePushes = {
  /** The app may work on a message until `receive` is done with it. */
  listen(_receive: (message: PushMessage) => unknown) {},
  /** Nothing in a build without the service's settings. */
  getToken: async (): Promise<string | undefined> => undefined,
  /** An iPhone's own token, by which some services send to it directly */
  getApnsToken: async (): Promise<string | undefined> => undefined,
  /** Hears of every answer to `getToken`, and of tokens that the service exchanges by itself. */
  onToken(_handler: (token: string) => void) {},
  deleteToken: async () => {},
};
