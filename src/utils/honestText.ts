/**
 * What a reader takes for the address of a site: anything with a scheme, "www." or a path behind it,
 * and the usual endings. "TS.BS" and "ketqua.pdf" are none.
 */
const SITE =
  /(?:https?:\/\/|www\.)[\p{L}\d.-]+|(?<![\p{L}\d.@-])(?:[\p{L}\d-]+\.)+(?:\p{L}{2,}(?=\/)|(?:com|edu|gov|info|int|net|org|vn)(?![\p{L}\d-]|\.\p{L}))/giu;

const siteOf = (address: string) => {
  try {
    const { hostname } = new URL(/^https?:/i.test(address) ? address : `http://${address}`);
    return hostname.replace(/^www\.|\.$/g, '');
  } catch {
    return undefined;
  }
};

/**
 * The text to show for a link from outside. If it names another site than the link opens, the real
 * address is shown instead. Signs that nobody sees don't hide a name.
 */
export const honestText = (text: string, address: string) => {
  const named =
    text
      .normalize('NFKC')
      .replace(/[\p{Cf}\p{Mn}]/gu, '')
      .match(SITE) ?? [];
  return named.some((site) => siteOf(site) !== siteOf(address)) ? address : text;
};
