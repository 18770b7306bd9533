/** The letters of Vietnamese and French. Those of other alphabets may look just like them. */
const FAMILIAR =
  /^[\w.àáảãạăằắẳẵặâầấẩẫậçđèéẻẽẹêềếểễệëìíỉĩịîïòóỏõọôồốổỗộơờớởỡợœùúủũụûüưừứửữựỳýỷỹỵÿ-]*$/u;

/** In signs */
const LONGEST = 40;

export const siteOf = (address: string) => {
  try {
    const { hostname } = new URL(/^https?:/i.test(address) ? address : `http://${address}`);
    return hostname.replace(/^www\.|\.$/g, '');
  } catch {
    return undefined;
  }
};

/** In small letters, as an "I" looks like an "l", and by its registered name ("xn--…") if others look like it */
const readableSite = (written: string) => {
  const small = written.normalize('NFC').toLowerCase();
  return FAMILIAR.test(small) ? small : (siteOf(written) ?? written);
};

/** For a line that is cut at its end: the end of a site's name tells whose it is. */
export const briefSite = (site: string) =>
  site.length > LONGEST ? `…${site.slice(-LONGEST)}` : site;

/**
 * An address as its reader can tell it from others, without a name before its site ("zeva.vn:1@a.test"), nor
 * line breaks and tabs, which browsers skip
 */
export const honestAddress = (address: string) =>
  address
    .replace(/[\t\n\r]/g, '')
    .replace(
      /^(https?:[\\/]*)?(?:[^\\/?#]*@)?([^\\:/?#]+)/i,
      (_, scheme = '', site) => scheme + readableSite(site),
    );

const pathless = (address: string) => address.replace(/^(tel|mailto):|\?.*$/gi, '');

/** It begins with its site, and as an address: behind another link, "an.zip" would read as its end. */
const WHOLE_ADDRESS = /^(https?:\/\/|www\.)[^\s\\:/?#@]+(:\d+)?([/?#]\S*)?$/i;

/** Without what stands for the country or the long distance */
const numberOf = (text: string) => text.replace(/\D/g, '').replace(/^(0084|84|0)/, '');

/**
 * What a link from somebody else may read: an address of the same site, its number or mailbox. Nothing for
 * other words. They could name another one, in a thousand ways that look real, so they are no link: the
 * `target` stands behind them and is one.
 */
export const linkText = (text: string, address: string) => {
  const written = text.trim();
  if (/^tel:/i.test(address))
    return /^[\d\s+().-]+$/.test(written) && numberOf(written) === numberOf(address)
      ? text
      : undefined;
  if (/^mailto:/i.test(address))
    return written.toLowerCase() === pathless(address).toLowerCase() ? text : undefined;
  const site = WHOLE_ADDRESS.test(written) && siteOf(written);
  return site && site === siteOf(address) ? honestAddress(written) : undefined;
};

export const targetOf = (address: string) =>
  /^(tel|mailto):/i.test(address) ? pathless(address) : readableSite(siteOf(address) ?? address);
