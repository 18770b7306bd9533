/*
 * Holds the English and French texts against the Vietnamese ones, both for the app's own
 * dictionaries and for those in `contractOnly`. Each dictionary is flattened into pairs of dotted
 * path and text; then the paths and the placeholders in each text are compared.
 */
import otherEnglish from './contractOnly/en.json';
import otherFrench from './contractOnly/fr.json';
import otherVietnamese from './contractOnly/vi.json';
import en from './en.json';
import fr from './fr.json';
import vi from './vi.json';

type Texts = { [key: string]: string | Texts };

/**
 * `{ a: { b: 'x' } }` becomes `[['a.b', 'x']]`.
 */
const flatten = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : flatten(value, `${path}${key}.`),
  );

/**
 * `plural` is left out, so one language may use it where another doesn't.
 */
const placeholders = (text = '') =>
  [...text.matchAll(/{{\s*(\w+)\s*}}/g)]
    .map(([, name]) => name)
    .filter((name) => name !== 'plural');

it.each([
  ['English', en, vi],
  ['French', fr, vi],
  ['English that no screen shows', otherEnglish, otherVietnamese],
  ['French that no screen shows', otherFrench, otherVietnamese],
])(
  '%s has every text, line by line, with the values of the Vietnamese',
  (_, dictionary, origin) => {
    const texts = new Map(flatten(dictionary));
    const vietnamese = new Map(flatten(origin));
    // Arrays keep the order, so the same keys in another order fail too.
    expect([...texts.keys()]).toEqual([...vietnamese.keys()]);
    // Names are sorted because word order differs between languages; one used twice must be used
    // twice in both.
    const different = [...texts].filter(
      ([key, text]) =>
        placeholders(text).sort().join() !== placeholders(vietnamese.get(key)).sort().join(),
    );
    expect(different).toEqual([]);
  },
);
