/*
 * Checks the pure helpers of the forum's records: who is named as an author, how films are named,
 * how media are split into a film or photos, and how options are toggled.
 */
import type { CircleTopic } from '../../api/records/forum';
import { settings } from '../../utils/settings';
import { authorOf, filmName, splitMedia, toggledOption } from './records';

const user = { id: 7, name: 'Phạm Thị Ngọc Lan', avatar: 'lan.png' };

test('nobody hears who wrote an anonymous post unless it is revealed', () => {
  // Here 2 marks an anonymous post and 1 a named one.
  const post = (is_incognito: CircleTopic['is_incognito']) => ({ is_incognito, user });
  expect(authorOf(post(2))).toBeUndefined();
  expect(authorOf(post(2), true)).toBe(user);
  expect(authorOf(post(1))).toBe(user);
});

// The extension is looked for in the name, then in the type. 'video/webm' yields one,
// 'video/quicktime' doesn't, which leaves mp4. A dot in the name isn't enough.
test.each([
  ['IMG_0412.MOV', 'video/quicktime', 'film.mov'],
  ['Phạm Thị Ngọc Lan', 'video/webm', 'film.webm'],
  ['BS. Ngọc Lan', 'video/quicktime', 'film.mp4'],
])('the film %j (%s) is stored without its name', (name, type, stored) =>
  expect(filmName(name, type)).toBe(stored),
);

const host = settings.production.baseURL;
const media = (...names: string[]) =>
  names.map((name) => ({ file_url: host + name, title: '', type: 1 as const }));

// Only the first file decides, so a film in second place is counted among the photos.
test('a film takes the place of the photos behind it', () => {
  expect(splitMedia(media('1.MP4', '2.jpg'))).toEqual({ film: `${host}1.MP4`, photos: [] });
  expect(splitMedia(media('1.jpg', '2.mp4')).photos).toHaveLength(2);
  expect(splitMedia(null)).toEqual({ photos: [] });
});

// An object with a length but without array methods must give an empty result instead of throwing.
test('no odd list ends the forum', () => {
  expect(splitMedia({ length: 1 } as never)).toEqual({ photos: [] });
});

test('a second tap takes an option out, a third one puts it at the end', () => {
  const [one, two] = [1, 2].map((value) => ({ title: `${value}`, value }));
  if (!one || !two) throw new Error();
  expect(toggledOption([one, two], one)).toEqual([two]);
  expect(toggledOption([two], one)).toEqual([two, one]);
});
