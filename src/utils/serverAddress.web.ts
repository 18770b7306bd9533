/** The browser build is served by the same address as its back end. */
export const defaultServer = () => globalThis.location?.origin ?? 'http://localhost:4000';
