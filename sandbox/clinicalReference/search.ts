import type { UtdSearchResult } from '../../src/api/records/clinicalReference.ts';
import { matches } from '../router.ts';
import { withoutAccents } from '../withoutAccents.ts';
import type { Article } from './articles/article.ts';
import { sectionsOf } from './pages.ts';
import { articles } from './samples.ts';

/** Without what only lays it out; small digits stay small. */
const plain = (html: string) =>
  html
    .replace(/<\/?(a|b|span)\b[^>]*>/g, '')
    .replace(/<(?!\/?su[bp])[^>]*>/g, ' ')
    .replace(/\s+/g, ' ');

const allTerms = [...new Set(articles.flatMap(({ terms }) => terms))];

/** Terms that begin with what was typed come before those that hold it. */
export const suggest = (typed: string, limit: number) => {
  const beginning = withoutAccents(typed);
  const found = allTerms.filter((term) => matches(typed, term));
  const [first, rest] = [true, false].map((isFirst) =>
    found.filter((term) => withoutAccents(term).startsWith(beginning) === isFirst),
  );
  return [...(first ?? []), ...(rest ?? [])].slice(0, limit);
};

const MAX = 220;

const snippetOf = (heading: string, html: string) => {
  const words = plain(html).trim();
  const end = words.length > MAX ? words.lastIndexOf(' ', MAX) : words.length;
  return `<b>${heading}</b>: ${words.slice(0, end)}${end < words.length ? ' …' : ''}`;
};

type Part = UtdSearchResult & { text: string };

const partsOf = (article: Article, keyword: string): Part[] =>
  sectionsOf(article).map(([heading, html], index) => ({
    id: `${article.slug}-${index + 1}`,
    title: article.title,
    snippet: snippetOf(heading, html),
    url: `/contents/${article.slug}?search=${encodeURIComponent(keyword)}&anchor=H${index + 1}`,
    text: plain(html),
  }));

/**
 * Every part of the topics about it, then the parts of others that mention it, then the rest of
 * those that its topics refer to.
 */
export const search = (keyword: string): UtdSearchResult[] => {
  const about = articles.filter(({ title, english, terms }) =>
    matches(keyword, title, english, ...terms),
  );
  const related = new Set(about.flatMap((article) => article.related));
  const rankOf = (article: Article, { text }: Part) => {
    if (about.includes(article)) return 0;
    if (matches(keyword, text)) return 1;
    return related.has(article.slug) ? 2 : 3;
  };
  return articles
    .flatMap((article) =>
      partsOf(article, keyword).map((part) => ({ part, rank: rankOf(article, part) })),
    )
    .filter(({ rank }) => rank < 3)
    .sort((a, b) => a.rank - b.rank)
    .map(({ part: { text: _, ...result } }) => result);
};
