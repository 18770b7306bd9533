/** What the chat asks of the app around it, which fills this in before the first sign-in. */
export const chatHost = {
  /** The root of the chat service. */
  address: () => '',
  /** The development servers have a project of their own on the service. */
  isDevelopment: () => false,
  /** A token with which the signed-in doctor opens the chat. */
  fetchToken: async () => '',
  /** Loads what keeps the doctor's chats on this device. */
  loadStore: async (): Promise<unknown> => undefined,
};
