/** The letters of Vietnamese and French. Those of other alphabets may look just like them. */
const FAMILIAR =
  /^[\w.àáảãạăằắẳẵặâầấẩẫậçđèéẻẽẹêềếểễệëìíỉĩịîïòóỏõọôồốổỗộơờớởỡợœùúủũụûüưừứửữựỳýỷỹỵÿ-]*$/u;

/** In signs. The end of a site's name tells whose it is, and lines are cut at their end. */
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
  const site = FAMILIAR.test(small) ? small : (siteOf(written) ?? written);
  return site.length > LONGEST ? `…${site.slice(-LONGEST)}` : site;
};

/** An address as its reader can tell it from others. */
export const honestAddress = (address: string) =>
  address.replace(
    /^(https?:\/\/)?([^:/?#]+)/i,
    (_, scheme = '', site) => scheme + readableSite(site),
  );

const pathless = (address: string) => address.replace(/^(tel|mailto):|\?.*$/gi, '');

/** Without what stands for the country or the long distance */
const numberOf = (text: string) => text.replace(/\D/g, '').replace(/^(0084|84|0)/, '');

/**
 * What a link from somebody else may read: its own address, or a part of it that names the same site,
 * number or mailbox. Nothing for other words. They could name another one, in a thousand ways that look
 * real, so they are no link: the `target` stands behind them and is one.
 */
export const linkText = (text: string, address: string) => {
  const written = text.trim();
  if (/^tel:/i.test(address))
    return /^[\d\s+().-]+$/.test(written) && numberOf(written) === numberOf(address)
      ? text
      : undefined;
  if (/^mailto:/i.test(address))
    return written.toLowerCase() === pathless(address).toLowerCase() ? text : undefined;
  const isAddress = /^\S+\.\S+$/.test(written) && siteOf(written) === siteOf(address);
  return isAddress ? honestAddress(written) : undefined;
};

export const targetOf = (address: string) =>
  /^(tel|mailto):/i.test(address) ? pathless(address) : readableSite(siteOf(address) ?? address);
