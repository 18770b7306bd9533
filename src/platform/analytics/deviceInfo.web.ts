/** A browser names itself in each of its requests. */
export const deviceInfo = () => undefined;
