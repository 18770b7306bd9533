/*
 * Holds the data and the sums behind the week table. Groups of sections are flattened into single
 * events by `eventsOfGroups`, and `lanesOf` decides how events that overlap divide the width of
 * their day. `configsOf` completes the sizes, which then travel down in `ConfigsContext`. Times
 * stay "HH:mm" texts in the events; `hoursOf` turns them into numbers wherever they are compared
 * or measured.
 */
import { createContext } from 'react';
import { Colors } from '../../../../utils/colors';
import { windowWidth } from '../../../../utils/window';

/** A card of one day. */
export type TimeTableEvent = {
  id?: number;
  /** What the card says */
  courseId: string;
  /** 1 is Monday */
  day: number;
  /** "HH:mm" */
  startTime: string;
  endTime: string;
  color: string;
  title?: string;
  section?: string;
  location?: string;
  /**
   * The place of its group in the list; events that didn't come from a group needn't have one.
   */
  groupIndex?: number;
};

type Section = {
  days: (number | string)[];
  startTimes: string[];
  endTimes: string[];
  locations: string[];
};

/** Cards of one colour: the lists of a section belong together place by place. */
export type TimeTableEventGroup = {
  courseId: string;
  title: string;
  sections: Record<string, Section>;
};

/** What a page that gives no `configs` of its own shows */
export const TIMETABLE_CONSTANTS = Object.freeze({
  startHour: 7,
  endHour: 20,
  timeTicksWidth: 52,
  numOfDays: 7,
  numOfDaysPerPage: 5,
});

export type Configs = Record<
  keyof typeof TIMETABLE_CONSTANTS | 'numOfHours' | 'cellWidth' | 'cellHeight',
  number
>;

/**
 * A width, height or number of hours that is 0 or not given is derived. A window of 402 leaves
 * (402 - 52) / 5 = 70 for a column, and cells are square unless a height is given.
 */
export const configsOf = (given: Partial<Configs> = {}): Configs => {
  const base = { ...TIMETABLE_CONSTANTS, ...given };
  const cellWidth = given.cellWidth || (windowWidth - base.timeTicksWidth) / base.numOfDaysPerPage;
  return {
    ...base,
    numOfHours: given.numOfHours || base.endHour - base.startHour + 1,
    cellWidth,
    cellHeight: given.cellHeight || cellWidth,
  };
};

export const THEME = {
  primary: Colors.blue_595,
  accent: Colors.orange_350,
  background: Colors.white,
  text: Colors.neutral_90,
};

/**
 * The defaults serve components that are drawn outside a `TimeTable`.
 */
export const ConfigsContext = createContext(configsOf());
export const ThemeContext = createContext(THEME);

export const EVENT_COLORS: string[] = [
  Colors.orange_400,
  Colors.pink_470,
  Colors.pink_505,
  Colors.blue_390,
  Colors.teal_415,
  Colors.teal_345,
  Colors.blue_495,
  Colors.green_365,
  Colors.blue_435,
  Colors.purple_510,
];

/** "08:30" is 8.5 */
export const hoursOf = (time: string) => {
  const [hours = Number.NaN, minutes = 0] = time.split(':').map(Number);
  return hours + minutes / 60;
};

type Lane = { lane: number; lanes: number };

/** Cards of the same hours share their column: none hides another. */
export const lanesOf = (events: TimeTableEvent[]) => {
  // Keyed by the event object itself, so look-ups need the very objects that were passed in, not
  // copies.
  const places = new Map<TimeTableEvent, Lane>();
  // The lanes below rely on this order. It sorts a copy and leaves the caller's list as it was.
  const byStart = [...events].sort(
    (one, other) => one.day - other.day || hoursOf(one.startTime) - hoursOf(other.startTime),
  );
  let group: Lane[] = [];
  /** When the last card of each lane ends */
  let ends: number[] = [];
  let day: number | undefined;
  for (const event of byStart) {
    const start = hoursOf(event.startTime);
    // A new day, or a start at which all earlier cards are over, begins a fresh group with the
    // full width. An end equal to the start is no overlap.
    if (event.day !== day || ends.every((end) => end <= start)) [group, ends] = [[], []];
    day = event.day;
    // The first lane that is free again is reused: with 8-12, 9-10 and 10-11 the third card goes
    // into the lane of the second, and all three have two lanes.
    const free = ends.findIndex((end) => end <= start);
    const place = { lane: free < 0 ? ends.length : free, lanes: 1 };
    ends[place.lane] = hoursOf(event.endTime);
    group.push(place);
    // The places already in the map are these same objects, so earlier cards become narrower too
    // when a lane is added.
    for (const one of group) one.lanes = ends.length;
    places.set(event, place);
  }
  return places;
};

export const withAlpha = (color: string, alpha: number) => {
  if (color.startsWith('#')) {
    // Takes the six-digit form: "#102030" gives 16, 32 and 48.
    const channels = [1, 3, 5].map((place) => Number.parseInt(color.slice(place, place + 2), 16));
    return `rgba(${channels.join()},${alpha})`;
  }
  // Replaces the last part only: "rgba(1,2,3,0.5)" keeps its 1, 2 and 3.
  if (color.startsWith('rgba')) return color.replace(/[^,]+\)$/, `${alpha})`);
  return color.replace('rgb', 'rgba').replace(')', `,${alpha})`);
};

const eventsOfGroup = (
  { courseId, title, sections }: TimeTableEventGroup,
  groupIndex: number,
  color: string,
) =>
  Object.entries(sections).flatMap(([section, { days, startTimes, endTimes, locations }]) =>
    days.flatMap((given, place): TimeTableEvent[] => {
      const [startTime, endTime] = [startTimes[place], endTimes[place]];
      // Stops the whole conversion, since `eventsOfGroups` catches it and returns no events. A day
      // or time that is there but is no number costs just its own card.
      if (startTime === undefined || endTime === undefined) throw new Error('A time is missing');
      const day = Number.parseInt(String(given), 10);
      if ([day, hoursOf(startTime), hoursOf(endTime)].some(Number.isNaN)) return [];
      const location = locations[place];
      return [{ courseId, title, section, day, startTime, endTime, location, color, groupIndex }];
    }),
  );

/** None at all when one group can't be read: half a week would look like a whole one. */
export const eventsOfGroups = (groups: TimeTableEventGroup[], colors = EVENT_COLORS) => {
  try {
    // Colours repeat when the list runs out: with ten, the eleventh group has the first one again.
    return groups.flatMap((group, index) =>
      eventsOfGroup(group, index, colors[index % colors.length] ?? ''),
    );
  } catch {
    console.warn('Invalid TimeTable');
    return [];
  }
};
