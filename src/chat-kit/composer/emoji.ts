/*
 * Looks up emoji whose names fit a typed word and gives back the character with a name to show.
 * Names come from emojibase, loaded by a dynamic import when a search runs, and the Vietnamese
 * ones are added only if the language is "vi".
 */
import { langStr } from '../../i18n/language';
import { isNamed } from '../../utils/isNamed';

export type SuggestionEmoji = { unicode: string; name: string };

const loadNames = async () => {
  const english: Record<string, string | string[]> = (
    await import('emojibase-data/en/shortcodes/github.json')
  ).default;
  const vietnamese: Record<string, string | string[]> =
    langStr() === 'vi'
      ? (await import('emojibase-data/vi/shortcodes/cldr-native.json')).default
      : {};
  // Vietnamese names go first, and the first name is the one that findEmoji shows; without any,
  // the first English one moves up.
  return Object.entries(english).map(([code, name]) => ({
    code,
    names: [vietnamese[code] ?? [], name].flat(),
  }));
};

/** Hearts and the like are drawn in colour only when they are told to be emoji. */
const characterOf = (code: string) => {
  // "2764" is a single point that is drawn as text by default, so U+FE0F is added; "1F600" stays
  // as it is.
  const points = code.split('-').map((point) => Number.parseInt(point, 16));
  const character = String.fromCodePoint(...points);
  return points.length > 1 || /\p{Emoji_Presentation}/u.test(character)
    ? character
    : `${character}\uFE0F`;
};

export const findEmoji = async (typed: string): Promise<SuggestionEmoji[]> =>
  (await loadNames())
    .filter(({ names }) => names.some((name) => isNamed(name, typed)))
    .map(({ code, names: [name = ''] }) => ({
      unicode: characterOf(code),
      name: name.replaceAll('_', ' '),
    }));
