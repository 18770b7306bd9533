import type { CircleTopic } from '../../api/records/forum';
import { authorOf, filmName, isHtml, plainTextOf, splitMedia, toggledOption } from './records';

const user = { id: 7, name: 'Phạm Thị Ngọc Lan', avatar: 'lan.png' };

test('nobody hears who wrote an anonymous post unless it is revealed', () => {
  const post = (is_incognito: CircleTopic['is_incognito']) => ({ is_incognito, user });
  expect(authorOf(post(2))).toBeUndefined();
  expect(authorOf(post(2), true)).toBe(user);
  expect(authorOf(post(1))).toBe(user);
});

test.each([
  ['FT4 <bình thường> và TSH < 0,01', 'FT4 <bình thường> và TSH < 0,01'],
  ['Dòng một\nDòng hai', 'Dòng một\nDòng hai'],
  ['<p>Liều <b>thấp</b></p><p>5 &lt; 6 &amp; 7</p>', 'Liều thấp\n5 < 6 & 7'],
  ['<ul><li>Một</li>\n<li>Hai</li></ul>\n<p>Ba</p>', 'Một\nHai\nBa'],
  ['<table><tr><td>Kali</td><td>3,3</td></tr><tr><td>Natri</td></tr></table>', 'Kali 3,3\nNatri'],
  [null, ''],
])('%j is edited as plain text', (stored, text) => expect(plainTextOf(stored)).toBe(text));

test('a text in HTML is told from one with signs', () => {
  expect(isHtml('một<br/>hai')).toBe(true);
  expect(isHtml('a < b, c > d')).toBe(false);
});

test.each([
  ['IMG_0412.MOV', 'video/quicktime', 'film.mov'],
  ['Phạm Thị Ngọc Lan', 'video/webm', 'film.webm'],
  ['BS. Ngọc Lan', 'video/quicktime', 'film.mp4'],
])('the film %j (%s) is stored without its name', (name, type, stored) =>
  expect(filmName(name, type)).toBe(stored),
);

test('a film takes the place of the photos behind it', () => {
  const media = (...names: string[]) =>
    names.map((name) => ({ file_url: `https://a/${name}`, title: '', type: 1 as const }));
  expect(splitMedia(media('1.MP4', '2.jpg'))).toEqual({ film: 'https://a/1.MP4', photos: [] });
  expect(splitMedia(media('1.jpg', '2.mp4')).photos).toHaveLength(2);
  expect(splitMedia(null)).toEqual({ photos: [] });
});

test('a second tap takes an option out, a third one puts it at the end', () => {
  const [one, two] = [1, 2].map((value) => ({ title: `${value}`, value }));
  if (!one || !two) throw new Error();
  expect(toggledOption([one, two], one)).toEqual([two]);
  expect(toggledOption([two], one)).toEqual([two, one]);
});
