/** The browser build is served by the same address as its back end. */
export const defaultServer = (): string | undefined => globalThis.location?.origin;
