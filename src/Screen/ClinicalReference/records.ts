import { settings } from '../../utils/settings';

/** What a link inside a topic leads to; nothing for the pages about its authors. */
type LinkTarget =
  | { route: 'UTDDetailCitation'; params: { slug: string; citation_range: string } }
  | { route: 'UTDDetailGrade'; params: { gradeId: string } }
  | { route: 'UTDDetailGraphic'; params: { listId: string[] } }
  | { route: 'UTDDetail'; params: { slug: string } }
  | 'nothing'
  | 'unknown';

const after = (text: string, mark: string) => text.split(mark)[1] ?? '';
const beforeQuery = (text: string) => text.split('?')[0] ?? '';

const decoded = (key: string) => {
  try {
    return decodeURI(key);
  } catch {
    return key;
  }
};

/** From "imageKey=CARD%2F101~CARD%2F102" the numbers of the graphics */
const graphicsOf = (query: string) => {
  const field = query.split('&').findLast((piece) => piece.includes('imageKey='));
  const key = decoded(after(field ?? '', 'imageKey='));
  return key
    .split('~')
    .map((part) => after(part, '%2F'))
    .filter(Boolean);
};

export const targetOf = (address: string, slug: string): LinkTarget => {
  if (address.includes('/abstract')) {
    const citation_range = after(address, '/abstract/');
    return citation_range
      ? { route: 'UTDDetailCitation', params: { slug, citation_range } }
      : 'nothing';
  }
  if (address.includes('/contents/grade/')) {
    const gradeId = beforeQuery(after(address, '/contents/grade/'));
    return { route: 'UTDDetailGrade', params: { gradeId } };
  }
  if (address.includes('/contents/image?')) {
    const listId = graphicsOf(after(address, '/contents/image?'));
    return listId.length ? { route: 'UTDDetailGraphic', params: { listId } } : 'unknown';
  }
  if (address.includes('/contents')) {
    const topic = slugOf(address);
    if (!topic || /\/contribut(ors|or-disclosure)/.test(address)) return 'nothing';
    return { route: 'UTDDetail', params: { slug: topic } };
  }
  return 'unknown';
};

/** The name of a topic in its address */
export const slugOf = (address: string) => beforeQuery(after(address, '/contents/'));

/** Pictures stand in the texts by their place on the reference's own site. */
export const withPictures = (html: string) =>
  html.replace(
    /(\bsrc\s*=\s*["']?)(?=\/(?:contents\/)?images\/)/gi,
    (start) => start + settings.referenceURL,
  );

const PUBMED = 'https://pubmed.ncbi.nlm.nih.gov/';

export const articleAddress = (identifier: string) => `${PUBMED}${encodeURIComponent(identifier)}/`;

/** Terms that were searched for before come first; both keep their order. */
export const sortTerms = (recent: string[], suggested: string[]) => {
  const known = recent.filter((term) => suggested.includes(term));
  const others = [...new Set(suggested)].filter((term) => !recent.includes(term));
  return [...known, ...others].filter(Boolean);
};
