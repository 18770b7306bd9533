/** Addresses from outside open only when they lead to a web page. */
export const isWebAddress = (address?: string | null): address is string =>
  /^https?:\/\//i.test(address ?? '');
