/*
 * Checks the functions that read and build addresses and the one that sorts search terms. A table
 * runs targetOf over the kinds of links found in topics, and single tests cover the rest. No back
 * end or screen is involved.
 */
import { settings } from '../../utils/settings';
import { articleAddress, sortTerms, targetOf, withPictures } from './records';

const citations = (citation_range: string) => ({
  route: 'UTDDetailCitation',
  params: { slug: 'suy-tim', citation_range },
});
const graphics = (...listId: string[]) => ({ route: 'UTDDetailGraphic', params: { listId } });

// Abstract, grade and image addresses contain "/contents" too, so these rows also guard the order
// of the checks in targetOf. In the image rows topicKey holds a "%2F" as well but must not add a
// number. The key "%E0%A4%A" is malformed: decoding it throws, the raw text is kept, and no number
// is found in it.
it.each([
  ['/contents/suy-tim/abstract/1,4-6', citations('1,4-6')],
  ['/contents/suy-tim/abstract/3?search=x', citations('3?search=x')],
  ['/contents/suy-tim/abstract', 'nothing'],
  ['/contents/grade/2?title=Grade%202B', { route: 'UTDDetailGrade', params: { gradeId: '2' } }],
  ['/contents/image?topicKey=T%2F1&imageKey=CARD%2F101%7ECARD%2F102', graphics('101', '102')],
  ['/contents/image?imageKey=CARD%2F101~CARD%2F102&source=see', graphics('101', '102')],
  ['/contents/image?imageKey=%E0%A4%A', 'unknown'],
  ['/contents/image?topicKey=1', 'unknown'],
  ['https://ref.test/contents/hen?search=a', { route: 'UTDDetail', params: { slug: 'hen' } }],
  ['/contents/hen/contributors', 'nothing'],
  ['/contents/hen/contributor-disclosure', 'nothing'],
  ['#H3', 'unknown'],
  ['https://elsewhere.test', 'unknown'],
])('%s leads to the right place', (address, target) =>
  expect(targetOf(address, 'suy-tim')).toEqual(target),
);

// Only a src that starts with the slash of an image path gets the site in front. The third picture
// names its own host, and the last path is plain text.
it('completes the addresses of the own pictures only', () => {
  const site = settings.referenceURL;
  expect(
    withPictures(`<img src="/images/a.png"><img alt='b' src='/contents/images/b.png'>
      <img src="https://x.test/images/c.png"> /images/`),
  ).toBe(`<img src="${site}/images/a.png"><img alt='b' src='${site}/contents/images/b.png'>
      <img src="https://x.test/images/c.png"> /images/`);
});

// The order c, a comes from the recent terms. "x" was not suggested and drops out, "A" stays
// because case counts, and the empty term is removed.
it('puts terms searched for before first', () =>
  expect(sortTerms(['c', 'x', 'a'], ['a', 'b', 'c', 'A', ''])).toEqual(['c', 'a', 'b', 'A']));

it('keeps a label inside its part of an address', () =>
  expect(articleAddress('a/../b?c')).toMatch(/\/a%2F\.\.%2Fb%3Fc\/$/));
