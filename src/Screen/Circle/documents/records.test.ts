/*
 * Checks how raw document records become what the list shows: which picture is chosen, how empty
 * records are dropped, which name a file gets and who may change an entry.
 */
import type { CircleAttachment, CircleFolder } from '../../../api/records/circles';
import { Images } from '../../../Image/Images';
import { entryOf, mayChange, pictureOf } from './records';

const file = (more: Partial<CircleAttachment>) => ({
  file: { id: 1, name: '', uploaded_by: 5, ...more } as CircleAttachment,
});
const folder = { folder: { id: 1, name: 'Ảnh.zip', created_by: 5 } as CircleFolder };

// A folder keeps its picture though it is called "Ảnh.zip", a study wins over its pdf ending, and
// a link's address over its name. "constructor" would find an inherited member in a plain object,
// but not in a Map.
it.each([
  [file({ name: 'Phim.JPG' }), 'IMAGE_DOCS_CIRCLE'],
  [folder, 'FOLDER_DOCS_CIRCLE'],
  [file({ name: 'CT.pdf', pac: { id: 1, status: 2, accession: '' } }), 'PACS_DOCS_CIRCLE'],
  [file({ name: 'Bài.giảng.pptx' }), 'PPT_DOCS_CIRCLE'],
  [file({ name: 'Phác đồ.PDF' }), 'OTHER_DOCS_CIRCLE'],
  [file({ name: 'constructor' }), 'OTHER_DOCS_CIRCLE'],
  [file({ name: 'Tệp.doc', url: 'https://example.org/a.pdf' }), 'PDF_DOCS_CIRCLE'],
] as const)('%j is shown by %s', (entry, picture) =>
  expect(pictureOf(entry)).toBe(Images[picture]),
);

it('takes empty records for none', () => {
  // An id of 0 marks an empty record, so the paper stays a file without a study.
  const none = { id: 0 } as never;
  const paper = file({ name: 'Phác đồ.docx', pac: none });
  expect(pictureOf(entryOf({ ...paper, folder: none }))).toBe(Images.WORD_DOCS_CIRCLE);
  expect(entryOf({ ...folder, file: none })).toEqual(folder);
});

it.each([
  ['Phác đồ.pdf', 'x.hta', 'Phác đồ.pdf.hta'],
  ['Phác đồ.pdf', 'Phác đồ.pdf#.hta', 'Phác đồ.pdf.hta'],
  ['BS. Lan #3.pdf', 'BS. Lan #3.pdf', 'BS. Lan #3.pdf'],
  ['BS. Lan', 'BS. Lan', 'BS. Lan'],
  [undefined, 'x.pdf', '1_x.pdf'],
])('gives "%s", stored as "%s", its own ending and no other', (name, key, shown) => {
  const entry = entryOf(file({ name, file_name: `circle/7/1_${key}` }));
  expect(entry.file?.name).toBe(shown);
});

it('lets who made a thing and who owns the circle change it', () => {
  const circle = { created_by: 7 };
  // User 5 made the folder and 7 owns the circle; 9 is neither, and undefined is nobody.
  const allowed = [5, 7, 9, undefined].map((user) => mayChange(folder, circle, user));
  expect(allowed).toEqual([true, true, false, false]);
  expect(mayChange(file({}), undefined, 5)).toBe(true);
});
