/*
 * Depth counts, not length: 5000 unclosed paragraphs lie side by side, but 10,000 unclosed pairs
 * of tags lie in each other.
 */
import { isTooDeep } from './html';

it.each([
  ['a page of paragraphs that nobody has closed', '<p>Natri<br>'.repeat(5000), false],
  ['many words in bold', '<b>Natri</b> '.repeat(5000), false],
  ['a long table', `<table>${'<tr><td>Natri<td><i>140</i>'.repeat(5000)}</table>`, false],
  ['a post that would freeze its page', `${'<sup><b>'.repeat(10_000)}Natri`, true],
])('knows %s by how deep its elements lie', (_, html, isDeep) => {
  expect(isTooDeep(html)).toBe(isDeep);
});
