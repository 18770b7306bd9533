/** What the older chat asks of the app around it, and tells it. Filled in before the first start. */
export const olderChatHost = {
  /** The root of its service. */
  address: () => '',
  fetchToken: async (): Promise<string | null | undefined> => null,
  onToken: (_token: string) => {},
  onStatus: (_status: string) => {},
  /** Somebody else has written. */
  onMessage: () => {},
};
