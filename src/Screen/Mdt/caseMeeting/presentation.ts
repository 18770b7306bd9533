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

/**
 * Whether one change is later. If two have the same number, all phones choose the same one. The
 * numbers go round like those of a clock: none is so high that nobody could turn a slide any more.
 */
export const isLater = (one: Presentation, other: Presentation) => {
  // Who has heard of no change yet knows less than anybody else.
  if (!one.changed_by || !other.changed_by) return one.changed_by > other.changed_by;
  const lead = (one.turn - other.turn) | 0;
  return lead > 0 || (lead === 0 && one.changed_by > other.changed_by);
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
  const { turn, changed_by = 0, id = 0 } = whisper;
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
