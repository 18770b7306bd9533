/**
 * Addresses from outside open only when they lead to a web page. In "https://zeva.vn@other.test" the
 * first site is only pretended.
 */
export const isWebAddress = (address?: string | null): address is string =>
  /^https?:\/\/(?![/\\]*[^/?#\\]*@)\S/i.test(address ?? '');
