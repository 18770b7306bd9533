import en from './en.json';
import fr from './fr.json';
import vi from './vi.json';

type Texts = { [key: string]: string | Texts };

const flatten = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : flatten(value, `${path}${key}.`),
  );

const placeholders = (text = '') =>
  [...text.matchAll(/{{\s*(\w+)\s*}}/g)]
    .map(([, name]) => name)
    .filter((name) => name !== 'plural');

const vietnamese = new Map(flatten(vi));

it.each([
  ['English', en],
  ['French', fr],
])('%s has every text, line by line, with the values of the Vietnamese', (_, dictionary) => {
  const texts = new Map(flatten(dictionary));
  expect([...texts.keys()]).toEqual([...vietnamese.keys()]);
  const different = [...texts].filter(
    ([key, text]) =>
      placeholders(text).sort().join() !== placeholders(vietnamese.get(key)).sort().join(),
  );
  expect(different).toEqual([]);
});
