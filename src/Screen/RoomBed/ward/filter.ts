/*
 * Remembers per workspace which days, states and floors of the ward to show, and hands that choice
 * to components through a hook. The hook reads three texts from AsyncStorage whenever the
 * workspace changes and fills gaps from `everyday`. It keeps the result in state together with the
 * workspace it belongs to. A change goes into the state first and is then written out without
 * waiting.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Dayjs } from 'dayjs';
import { useEffect, useState } from 'react';
import type { Id } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { hospitalNow } from '../../../utils/hospitalClock';
import { weekOf } from '../records';

const { DATE, STATUES, LOCATIONS } = Constant.FILTER_STORAGE;
const { RECEIVED, SWITCH_BED, CANCEL, DISCHARGED } = Constant.RESERVATION_STATUS;

export const spans = {
  today: 'calendar.today',
  week: 'RoomBedScreen.thisWeek',
  month: 'RoomBedScreen.thisMonth',
} satisfies Record<string, TextKey>;

export type SpanName = keyof typeof spans;

export const stateChoices: { id: number; label: TextKey }[] = [
  { id: RECEIVED, label: 'RoomBedScreen.received' },
  { id: SWITCH_BED, label: 'RoomBedScreen.changeBed' },
  { id: CANCEL, label: 'common.cancel' },
  { id: DISCHARGED, label: 'RoomBedScreen.discharge' },
];

/** An empty list of `states` or `floors` means all. */
export type WardFilter = { span: SpanName; states: number[]; floors: Id[] };

export const everyday: WardFilter = { span: 'week', states: [RECEIVED], floors: [] };

const ranges: Record<SpanName, (now: Dayjs) => { from: Dayjs; to: Dayjs }> = {
  today: (now) => ({ from: now.startOf('day'), to: now.endOf('day') }),
  week: weekOf,
  month: (now) => ({ from: now.startOf('month'), to: now.endOf('month') }),
};

/**
 * The default for `now` is evaluated at each call, so the range follows the clock; pass a time to
 * get the range around that time.
 */
export const rangeOf = (span: SpanName, now = hospitalNow()) => ranges[span](now);

/**
 * Empty pieces must go before `Number`, which would turn them into 0: '' gives [], and '1,,x,3'
 * gives [1, 3].
 */
const numbersIn = (text: string) =>
  text
    .split(',')
    .filter(Boolean)
    .map(Number)
    .filter((number) => !Number.isNaN(number));

const isSpan = (text: string | null): text is SpanName => !!text && text in spans;

/**
 * `read` and `write` match values to places by position, so this order has to stay span, states,
 * floors in all three.
 */
const places = (clinic: Id | null) => [DATE, STATUES, LOCATIONS].map((name) => `${name}_${clinic}`);

const read = async (clinic: Id | null): Promise<WardFilter> => {
  // Each read has its own catch, so one that fails counts as not stored and the other two still
  // apply.
  const [span = null, states = null, floors = null] = await Promise.all(
    places(clinic).map((place) => AsyncStorage.getItem(place).catch(() => null)),
  );
  // Null means nothing was stored and brings the default, while an empty text is a cleared choice
  // and gives [], which means all.
  return {
    span: isSpan(span) ? span : everyday.span,
    states: states === null ? everyday.states : numbersIn(states),
    floors: floors === null ? everyday.floors : numbersIn(floors),
  };
};

const write = ({ span, states, floors }: WardFilter, clinic: Id | null) => {
  const texts = [span, states.join(), floors.join()];
  places(clinic).forEach((place, index) => {
    AsyncStorage.setItem(place, texts[index] ?? '').catch(() => {});
  });
};

/** What the doctor wants to see of the current workspace's ward; nothing until it is read. */
export const useWardFilter = () => {
  const clinic = useWorkspaceId();
  const [kept, keep] = useState<{ clinic: Id | null; filter: WardFilter }>();

  // An answer that arrives after the workspace has changed or the component is gone is dropped by
  // this flag.
  useEffect(() => {
    let isCurrent = true;
    read(clinic).then((filter) => isCurrent && keep({ clinic, filter }));
    return () => {
      isCurrent = false;
    };
  }, [clinic]);

  // Right after a switch the state still holds the former workspace's filter; the comparison hides
  // it until the new one is read.
  const filter = kept?.clinic === clinic ? kept.filter : undefined;
  const change = (changes: Partial<WardFilter>) => {
    // Before the read ends there is nothing to merge into, so a change is ignored and the stored
    // choice stays untouched.
    if (!filter) return;
    const changed = { ...filter, ...changes };
    keep({ clinic, filter: changed });
    write(changed, clinic);
  };
  return [filter, change] as const;
};
