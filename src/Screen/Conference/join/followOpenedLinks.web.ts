/** A page is opened by its own address, which leads to no room. */
export const followOpenedLinks = (_onLink: (link: string) => void) => () => {};
