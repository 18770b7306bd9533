const siteOf = (address: string) => {
  try {
    return new URL(address.replace(/^www\./i, 'http://')).hostname.replace(/^www\./, '');
  } catch {
    return undefined;
  }
};

/**
 * The text to show for a link from outside. If the text is itself an address of another site than
 * the link opens, the real address is shown instead.
 */
export const honestText = (text: string, address: string) => {
  const named = text.trim();
  const isAddress = /^(https?:\/\/|www\.)/i.test(named);
  return isAddress && siteOf(named) !== siteOf(address) ? address : text;
};
