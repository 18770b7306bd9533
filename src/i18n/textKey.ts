import type en from './en.json';
import type fr from './fr.json';
import type vi from './vi.json';

type Paths<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : `${Key}.${Paths<Texts[Key]>}`;
}[keyof Texts & string];

/** A text that every language has: a key missing from one of them fails the type check. */
export type TextKey = Paths<typeof vi> & Paths<typeof en> & Paths<typeof fr>;

export type TextValues = Record<string, string | number>;
