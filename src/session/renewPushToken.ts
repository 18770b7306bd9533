/** A phone's storage is open to the app alone. */
export const renewPushToken = async () => {};
