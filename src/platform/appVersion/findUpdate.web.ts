/** A page is as new as its last loading. */
export const findUpdate = async (): Promise<(() => Promise<unknown>) | undefined> => undefined;
