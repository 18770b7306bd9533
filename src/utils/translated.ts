import { langNum } from '../i18n/language';

/** The records spell the language's number both ways. */
type Translation<Name extends string> = { lang?: number; Lang?: number } & {
  [Key in Name]?: string;
};

/** A text of a record in the app's language, else the record's own. */
export const translated = <Name extends string>(
  translations: readonly Translation<Name>[] | undefined,
  name: Name,
  own = '',
) => {
  const entry = translations?.find(({ lang, Lang }) => (Lang ?? lang) === langNum());
  return entry?.[name] || own;
};
