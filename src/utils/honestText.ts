/**
 * What a reader takes for the address of a site: anything with a scheme, "www." or a path behind it,
 * and the usual endings, also with a Greek "ν" for the "v". "TS.BS" and "ketqua.pdf" are none.
 */
const SITE =
  /(?:https?:\/\/|www\.)[\p{L}\d.-]+|(?<![\p{L}\d.@-])(?:[\p{L}\d-]+\.)+(?:\p{L}{2,}(?=\/)|(?=\p{L}*\p{Script=Latin})(?=\p{L}*[\p{Script=Cyrillic}\p{Script=Greek}])\p{L}+|(?:com|edu|gov|info|int|net|org|vn)(?![\p{L}\d-]|\.\p{L}))/giu;

const NUMBER = /\+?\d(?:[\s.-]?\d){6,}/g;
const MAIL = /[^\s@<>(),;]+@[^\s@<>(),;]+/g;

/** Blanks too thin to part words */
const THIN = /[\u2000-\u200a\u202f\u205f]/g;
const UNSEEN = /[\p{Cf}\p{Default_Ignorable_Code_Point}\p{Mn}]/gu;

const siteOf = (address: string) => {
  try {
    const { hostname } = new URL(/^https?:/i.test(address) ? address : `http://${address}`);
    return hostname.replace(/^www\.|\.$/g, '');
  } catch {
    return undefined;
  }
};

/** Without what stands for the country or the long distance */
const numberOf = (text: string) => text.replace(/\D/g, '').replace(/^(0084|84|0)/, '');
const mailOf = (text: string) => text.replace(/^mailto:|\?.*$/gi, '').toLowerCase();

/**
 * The text to show for a link from outside. If it names another site, phone number or mail address
 * than the link opens, the real one is shown instead. Signs that nobody sees don't hide a name.
 */
export const honestText = (text: string, address: string) => {
  const seen = text.replace(THIN, '').normalize('NFKC').replace(UNSEEN, '').replace(/。/g, '.');
  const names = (kind: RegExp, isReal: (name: string) => boolean) =>
    seen.match(kind)?.every(isReal) ?? true;
  const isHonest =
    names(SITE, (site) => siteOf(site) === siteOf(address)) &&
    (!/^tel:/i.test(address) ||
      names(NUMBER, (number) => numberOf(address).includes(numberOf(number)))) &&
    (!/^mailto:/i.test(address) || names(MAIL, (mail) => mailOf(mail) === mailOf(address)));
  return isHonest ? text : address;
};
