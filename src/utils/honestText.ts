/**
 * What a reader takes for the address of a site: anything with a scheme, "www." or a path behind it,
 * and the usual endings, also with a Greek "ν" for the "v" or an Armenian "ո" for the "n". "TS.BS" and
 * "ketqua.pdf" are none.
 */
const SITE =
  /(?:https?:\/\/|www\.)[\p{L}\d.-]+|(?<![\p{L}\d.@-])(?:[\p{L}\d-]+\.)+(?:\p{L}{2,}(?=\/)|(?=\p{L}*\p{Script=Latin})(?=\p{L}*(?!\p{Script=Latin})\p{L})\p{L}+|(?:ai|app|asia|biz|care|clinic|com|dev|doctor|edu|gov|health|hospital|info|int|io|net|online|org|shop|site|vn|xyz)(?![\p{L}\d-]|\.\p{L}))/giu;

const FILE_ENDINGS =
  'pdf|docx?|docm|rtf|od[pst]|txt|md|csv|xls[bmx]?|pp[st][mx]?|key|pages|numbers|x?html?|xml|json|log|' +
  'jpe?g|png|gif|hei[cf]|tiff?|webp|svg|bmp|psd|dcm|dicom|nii|edf|mp[34]|m4[av]|wav|aac|og[gv]|mov|avi|' +
  'mkv|wmv|webm|mpe?g|3gp|zip|rar|7z|gz|epub|ics|vcf|eml|msg';

/** The same with any other ending, written as sites are: "bs.lan" and "Nghỉ.Sau đó" are none. */
const RARER_SITE = new RegExp(
  `(?<![\\p{L}\\d.@-])(?:[\\p{L}\\d-]+\\.)*[\\p{L}\\d-]{4,}\\.(?!(?:${FILE_ENDINGS})(?![a-z\\d]))[a-z]{2,}(?![\\p{L}\\d@-]|\\.\\p{L})`,
  'gu',
);

const NUMBER = /\+?\d(?:[\s.-]?\d){6,}/g;
/** Begins only where a word does: a long text without any "@" would hold up the app for minutes. */
const MAIL = /(?<![^\s@<>(),;])[^\s@<>(),;]+@[^\s@<>(),;]+/g;

/** Blanks too thin to part words */
const THIN = /[\u2000-\u200a\u202f\u205f]/g;
/**
 * Whatever no keyboard or usual text has may pass for the dot of a site: "zeva‚vn". So may letters and
 * digits that are dots, and one behind a blank: "zeva .vn". Now and then it is a unit's: "mmol·kg".
 */
const DOT_LIKE =
  /[^\p{L}\p{N}\p{M}\s!-~«»“”‘’–—…°±×÷≤≥≈→←↑↓€™®©§]|[ꞏᐧ᛫ꓸꓹ٠۰]|(?<!\s)\s+\.(?=\p{L})/gu;

/** Drawn as nothing, on some phones at least, such as "\f" and the place of a picture that isn't there */
const UNSEEN_SIGN = String.raw`(?![\t\n])[\p{Cc}\p{Cf}\p{Default_Ignorable_Code_Point}\p{Mn}\ufffc]`;
const UNSEEN = new RegExp(UNSEEN_SIGN, 'gu');

/** Letters with marks that no Vietnamese or French one has: the dot of "ṇ" gets lost in a link's line. */
const MARKED = /(?![ăĩũơư])[ñ\u0100-\u024f\u1e00-\u1e9f]/giu;

/** Points and "@" that belong to no name, though they touch one: "…zeva.vn" */
const LOOSE = /\.{2,}|(?<![\p{L}\d.@])[.@]+/gu;

/** The letters of Vietnamese and French. Those of other alphabets may look just like them. */
const FAMILIAR =
  /^[\w.:/àáảãạăằắẳẵặâầấẩẫậçđèéẻẽẹêềếểễệëìíỉĩịîïòóỏõọôồốổỗộơờớởỡợœùúủũụûüưừứửữựỳýỷỹỵÿ-]*$/iu;

export const siteOf = (address: string) => {
  try {
    const { hostname } = new URL(/^https?:/i.test(address) ? address : `http://${address}`);
    return hostname.replace(/^www\.|\.$/g, '');
  } catch {
    return undefined;
  }
};

/** With the name by which its site is registered ("xn--…") where it could pass for another one */
const plainAddress = (address: string) =>
  address.replace(/^(https?:\/\/)?([^:/?#]+)/i, (start, scheme = '', site) =>
    FAMILIAR.test(site.normalize('NFC')) ? start : scheme + (siteOf(site) ?? site),
  );

/** Without what stands for the country or the long distance */
const numberOf = (text: string) => text.replace(/\D/g, '').replace(/^(0084|84|0)/, '');
const mailOf = (text: string) => text.replace(/^mailto:|\?.*$/gi, '').toLowerCase();

/** Where a link stands in the whole text */
type Place = { whole: string; start: number; end: number };

/** Fifty signs that are seen: nobody reads a longer name as a site's. */
const BEFORE = new RegExp(`(?<=((?:[^ \\n](?:${UNSEEN_SIGN})*){0,50}))`, 'uy');
const BEHIND = new RegExp(`(?:(?:${UNSEEN_SIGN})*[^ \\n]){0,50}`, 'uy');

/** With the words that a link runs into: one address may be written over two links, or begin before one. */
const joined = ({ whole, start, end }: Place) => {
  BEFORE.lastIndex = start;
  BEHIND.lastIndex = end;
  const [, before = ''] = BEFORE.exec(whole) ?? [];
  const [behind = ''] = BEHIND.exec(whole) ?? [];
  return before + whole.slice(start, end) + behind;
};

/**
 * The text to show for a link from outside. If it names another site, phone number or mail address
 * than the link opens, or a site in letters that only look Latin, the real one is shown instead.
 * Signs that nobody sees don't hide a name.
 */
export const honestText = (text: string, address: string, place?: Place) => {
  // Read once: a long address with its site in thousands of places would hold up the app.
  const opened = siteOf(address);
  const isHonest = (written: string) => {
    const seen = written
      .replace(THIN, '')
      .normalize('NFKC')
      .replace(UNSEEN, '')
      .replace(MARKED, (letter) => letter.normalize('NFD').charAt(0))
      .replace(/。/g, '.');
    const names = (kind: RegExp, isReal: (name: string) => boolean, words = seen) =>
      words.replace(LOOSE, ' ').match(kind)?.every(isReal) ?? true;
    const isSite = (site: string) => siteOf(site) === opened && FAMILIAR.test(site);
    return (
      names(SITE, isSite, seen.replace(DOT_LIKE, '.')) &&
      names(RARER_SITE, isSite) &&
      (!/^tel:/i.test(address) ||
        names(NUMBER, (number) => numberOf(address).includes(numberOf(number)))) &&
      (!/^mailto:/i.test(address) || names(MAIL, (mail) => mailOf(mail) === mailOf(address)))
    );
  };
  const isWhole = !place || !/^https?:/i.test(address);
  return isHonest(text) && (isWhole || isHonest(joined(place))) ? text : plainAddress(address);
};
