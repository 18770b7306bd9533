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
  /** The account that made the last change */
  changed_by: number;
};

export const firstPresentation: Presentation = {
  show_slide: false,
  showing_id: null,
  language: 'vi',
  turn: 0,
  changed_by: 0,
};

/** Between two numbers that lie across from each other on the clock, neither is later */
const HALF_ROUND = -(2 ** 31);

/** What no two states share unless they show the same */
const fingerprintOf = ({ turn, show_slide, showing_id, language }: Presentation) =>
  JSON.stringify([turn, show_slide, showing_id, language]);

/**
 * Whether one change is later. If two have the same number, all phones choose the same one, whoever is
 * said to have made them: a newcomer would else look at another case than the others. The numbers go
 * round like those of a clock: none is so high that nobody could turn a slide any more.
 */
export const isLater = (one: Presentation, other: Presentation) => {
  // Who has heard of no change yet knows less than anybody else.
  if (!one.changed_by || !other.changed_by) return one.changed_by > other.changed_by;
  const lead = (one.turn - other.turn) | 0;
  if (lead !== 0 && lead !== HALF_ROUND) return lead > 0;
  if (one.changed_by !== other.changed_by) return one.changed_by > other.changed_by;
  return fingerprintOf(one) > fingerprintOf(other);
};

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
 * The presentation after a message from another phone. Present apps send the whole state with its
 * number; older ones send only the field that `change` names.
 */
export const presentationAfter = (
  current: Presentation,
  whisper: RoomWhisper,
  change?: Change,
): Presentation => {
  const { turn, id = 0 } = whisper;
  const changed_by = Number(whisper.changed_by) || 0;
  if (turn !== undefined && Number.isSafeInteger(turn))
    return {
      ...readers.changeModePresent(whisper),
      ...readers.changeSlideShow(whisper),
      ...readers.changePresentLanguage(whisper),
      turn: turn | 0,
      changed_by,
    };
  if (!change) return current;
  return { ...current, ...readers[change](whisper), turn: current.turn + 1, changed_by: id };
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
