/*
 * Answers the requests of a clinical reference from in-memory sample articles, citations and
 * grades. The handlers wrapped in `forReaders` first look for a workspace with the `utd` service,
 * then put their result under `data`; the images go through `open` and come back as raw PNG bytes.
 * An unknown topic, grade or picture ends the request with a thrown 404.
 */
import { type Call, open, pageOf, Reply, type Requests, refusal } from '../router.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { pictureOf } from './graphics.ts';
import { gradePage, graphicPage, topicPage } from './pages.ts';
import { articles, citations, grades } from './samples.ts';
import { search, suggest } from './search.ts';

const topicOf = (slug: string | null) => {
  const topic = articles.find((article) => article.slug === slug);
  if (!topic) throw refusal(404, { message: 'Unknown topic' });
  return topic;
};

/** "1,4-6" */
const numbersOf = (range: string) =>
  range.split(',').flatMap((part) => {
    // Without a dash `to` falls back to `from`, so "1,4-6" asks for 1 to 1 and 4 to 6. An empty
    // range turns into the number 0, which no citation has.
    const [from = 0, to = from] = part.split('-').map(Number);
    // Going through the existing keys leaves out numbers without a citation: with samples 1 to 5,
    // "4-6" gives 4 and 5.
    return Object.keys(citations)
      .map(Number)
      .filter((number) => number >= from && number <= to);
  });

const citationOf = (number: number) => {
  // The blank title, authors and source below stand before `...info`, so a citation's own values
  // replace them.
  const { label, abstract = '', affiliation = '', pmid = '', ...info } = citations[number] ?? {};
  return {
    index: number,
    links: [{ label: label ?? '' }],
    abstractTexts: abstract ? [{ text: abstract }] : [],
    abstractInfo: { title: '', authors: '', source: '', ...info, affiliation, pmid },
  };
};

const forReaders =
  (answer: (query: URLSearchParams) => unknown) =>
  ({ account, query }: Call) => {
    // Checked before `answer` runs, so an account without the service gets 403 even for a slug
    // that doesn't exist.
    if (!workspacesOf(account.doctorId).some(({ services }) => services?.utd))
      throw refusal(403, { message: 'No workspace with the clinical reference' });
    return { data: answer(query) };
  };

export const clinicalReferenceRequests: Requests = {
  'GET api/go/uptodate/auto_complete': forReaders((query) => ({
    searchTerms: suggest(query.get('keyword') ?? '', Number(query.get('limit')) || 10),
  })),
  'GET api/go/uptodate/search': forReaders((query) => {
    // `searchOffset` is handed on as a page number, not as a count of rows to skip.
    const paging = new URLSearchParams({
      page_num: query.get('searchOffset') ?? '1',
      page_size: query.get('max') ?? '10',
    });
    const { data: searchResults, page } = pageOf(search(query.get('keyword') ?? ''), paging);
    return { searchResults, page };
  }),
  'GET api/go/uptodate/detail': forReaders((query) => ({
    bodyHtml: topicPage(topicOf(query.get('slug'))),
  })),
  'GET api/go/uptodate/citation': forReaders((query) => ({
    topicInfo: {
      translatedTopicInfos: [{ title: topicOf(query.get('slug')).title.replace(/<[^>]*>/g, '') }],
    },
    citations: numbersOf(query.get('citation_range') ?? '').map(citationOf),
  })),
  'GET api/go/uptodate/grade': forReaders((query) => {
    const id = query.get('id') ?? '';
    if (!grades[id]) throw refusal(404, { message: 'Unknown grade' });
    return { gradeHtml: gradePage(id) };
  }),
  'GET api/go/uptodate/graphic': forReaders((query) => ({
    graphics: query.getAll('id').map((id, index) => ({ index, imageHtml: graphicPage(id) })),
  })),
  /** The reference's own site has the pictures. */
  'GET web/reference/contents/images/:name': open(({ params: { name = '' } }) => {
    const picture = pictureOf(name.replace('.png', ''));
    if (!picture) throw refusal(404, { message: 'No such picture' });
    return new Reply(200, picture, { 'Content-Type': 'image/png' });
  }),
};
