import type { PushMessage } from './records';

/** Android's own push service, whose messages start a closed app. Elsewhere there is none. */
export const phonePushes = {
  /** The app may work on a message until `receive` is done with it. */
  listen(_receive: (message: PushMessage) => unknown) {},
  /** Nothing in a build without the service's settings. */
  getToken: async (): Promise<string | undefined> => undefined,
  deleteToken: async () => {},
};
