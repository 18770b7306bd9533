/** What the hospitals' web chat asks of the app around it. */
export const hospitalChatHost = {
  /** The app's own back end sends pushes to the same token. */
  forgetPushToken: async (_token: string): Promise<unknown> => undefined,
};
