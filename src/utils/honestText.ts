const siteOf = (address: string) => {
  try {
    return new URL(address.replace(/^www\./i, 'http://')).hostname.replace(/^www\./, '');
  } catch {
    return undefined;
  }
};

/** The text of somebody else's link. One that names another site than it opens gives way to the address. */
export const honestText = (text: string, address: string) => {
  const named = text.trim();
  const isAddress = /^(https?:\/\/|www\.)/i.test(named);
  return isAddress && siteOf(named) !== siteOf(address) ? address : text;
};
