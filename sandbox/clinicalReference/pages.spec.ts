/*
 * Checks that the pages and the search fit the sample data. The first test builds each topic page
 * and resolves its links against the topics, grades, figures and citations. The second runs the
 * search and looks at the number and order of its results.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { graphicPage, topicPage } from './pages.ts';
import { articles, citations, grades } from './samples.ts';
import { search } from './search.ts';

test('every link inside the reference leads somewhere', () => {
  const slugs = new Set(articles.map(({ slug }) => slug));
  for (const article of articles) {
    // Reads the links from the finished HTML, so it also covers the ones the page code adds
    // itself, not just those listed in the articles.
    const addresses = [...topicPage(article).matchAll(/href="([^"]+)"/g)].map(([, href]) => href);
    for (const address of addresses) {
      // "/contents/suy-tim/abstract/2,3" splits into the slug "suy-tim", the kind "abstract" and
      // the rest "2,3". A link such as "#H1" doesn't match, leaves the slug empty and passes by
      // its "#" in the last branch.
      const [, slug = '', kind, rest = ''] =
        address?.match(/^\/contents\/([^/?]+)\/?(\w*)[/?]?(.*)/) ?? [];
      // "grade" and "image" stand where a slug would, so they are tested before the slugs. The
      // fourth piece of "/contents/grade/1A?title=Grade" is "1A", as the leading slash makes an
      // empty first one.
      if (slug === 'grade') assert.ok(address && grades[address.split(/[/?]/)[3] ?? ''], address);
      else if (slug === 'image')
        for (const [, id = ''] of rest.matchAll(/%2F(\d+)/g)) assert.ok(graphicPage(id), address);
      else if (kind === 'abstract')
        for (const number of rest.split(',')) assert.ok(citations[Number(number)], address);
      else assert.ok(slugs.has(slug) || address?.startsWith('#'), address);
    }
  }
});

test('finds a topic by its words without accents, the topics about it first', () => {
  const found = search('tang huyet ap');
  assert.ok(found.length > 20);
  // A missing first result becomes an empty string, which fails the match instead of throwing.
  assert.match(found[0]?.url ?? '', /^\/contents\/tang-huyet-ap\?search=/);
  // Words like "không" and "có" do occur in the articles, so sharing some of the words must not be
  // enough for a result.
  assert.equal(search('không có gì').length, 0);
});
