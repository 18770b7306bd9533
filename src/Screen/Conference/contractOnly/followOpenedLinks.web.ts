/** A browser opens the app by the address of its own page, never by a link to a room. */
export const followOpenedLinks = (_onLink: (link: string) => void) => () => {};
