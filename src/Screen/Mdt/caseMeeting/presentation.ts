import type { RoomWhisper } from '../../../platform/sockets/records';

export type SlideLanguage = 'vi' | 'en' | 'fr';

/** The id of a case, 'end' for the summary, or null for the title */
type SlideId = number | 'end' | null;

/** What everybody in a case meeting looks at. */
export type Presentation = {
  show_slide: boolean;
  showing_id: SlideId;
  language: SlideLanguage;
  /** Counts the changes. */
  turn: number;
};

export const firstPresentation: Presentation = {
  show_slide: false,
  showing_id: null,
  language: 'vi',
  turn: 0,
};

const fingerprintOf = ({ show_slide, showing_id, language }: Presentation) =>
  JSON.stringify([show_slide, showing_id, language]);

/**
 * Whether one state is later. If two doctors have changed something at once, the fingerprint has all phones
 * choose the same one.
 */
export const isLater = (one: Presentation, other: Presentation) =>
  one.turn === other.turn ? fingerprintOf(one) > fingerprintOf(other) : one.turn > other.turn;

const readers = {
  changeModePresent: ({ show_slide }: RoomWhisper) => ({ show_slide: show_slide === true }),
  changeSlideShow: ({ showing_id }: RoomWhisper) => ({
    showing_id: typeof showing_id === 'number' || showing_id === 'end' ? showing_id : null,
  }),
  changePresentLanguage: ({ language }: RoomWhisper) => ({
    language: language === 'en' || language === 'fr' ? language : ('vi' as const),
  }),
};

export type Change = keyof typeof readers;

export const changes = Object.keys(readers) as Change[];

/**
 * The presentation after a message from another phone. This app sends the whole state with its number;
 * one that doesn't count sends only the field that `change` names.
 */
export const presentationAfter = (
  current: Presentation,
  whisper: RoomWhisper,
  change?: Change,
): Presentation => {
  const { turn } = whisper;
  if (turn !== undefined)
    return {
      ...readers.changeModePresent(whisper),
      ...readers.changeSlideShow(whisper),
      ...readers.changePresentLanguage(whisper),
      turn,
    };
  return change ? { ...current, ...readers[change](whisper), turn: current.turn + 1 } : current;
};

/**
 * The next or previous of title, cases and summary. After a case that no longer exists comes the
 * first one.
 */
export const slideBeside = (
  showing: SlideId,
  cases: readonly { id: number }[],
  step: 1 | -1,
): SlideId => {
  const place = showing === 'end' ? cases.length : cases.findIndex(({ id }) => id === showing);
  return place + step >= cases.length ? 'end' : (cases[place + step]?.id ?? null);
};
