import { createStore } from 'zustand/vanilla';
import { betweenTabs } from '../tabs/betweenTabs';

type Kind = 'audio' | 'video';

/** A room that wants a device. The one with the highest number has it. */
type Turn = { kind: Kind; number: number; isOn: boolean; user?: object };

/** What each tab tells the others */
type Word = { turns: readonly Turn[]; isOnPhone: boolean };
type State = Word & { others: readonly Word[] };

const state = createStore<State>(() => ({ turns: [], isOnPhone: false, others: [] }));

const allTurns = ({ turns, others }: State) => [
  ...others.flatMap((other) => other.turns),
  ...turns,
];

const isOf = (kind: Kind, user: object) => (turn: Turn) => turn.kind === kind && turn.user === user;

const change = (next: (turns: readonly Turn[]) => readonly Turn[]) =>
  state.setState(({ turns }) => ({ turns: next(turns) }));

/**
 * Makes sure that the doctor is heard and seen in only one place at a time, in all tabs of the
 * browser: on the phone, else in the room that he entered last, or where he switched the device on
 * last. When he leaves it, the previous room gets the device back.
 */
export const deviceTurns = {
  ...state,

  take(kind: Kind, user: object) {
    const number = 1 + Math.max(0, ...allTurns(state.getState()).map((turn) => turn.number));
    const isOwn = isOf(kind, user);
    change((turns) => {
      const isOn = !!turns.find(isOwn)?.isOn;
      return [...turns.filter((turn) => !isOwn(turn)), { kind, number, isOn, user }];
    });
  },

  giveBack(kind: Kind, user: object) {
    const isOwn = isOf(kind, user);
    change((turns) => turns.filter((turn) => !isOwn(turn)));
  },

  isWaiting(kind: Kind, user: object) {
    const own = state.getState().turns.find(isOf(kind, user));
    const isLater = (turn: Turn) => turn.kind === kind && turn.number > (own?.number ?? 0);
    return !!own && allTurns(state.getState()).some(isLater);
  },

  /** Whether the device of this room is on now */
  mark(kind: Kind, user: object, isOn: boolean) {
    const isOwn = isOf(kind, user);
    change((turns) => turns.map((turn) => (isOwn(turn) ? { ...turn, isOn } : turn)));
  },

  isOnElsewhere: (kind: Kind, user: object) =>
    allTurns(state.getState()).some(
      (turn) => turn.kind === kind && turn.isOn && turn.user !== user,
    ),

  /** Whoever is on the phone is heard in no room, and hears none. */
  setOnPhone: (isOnPhone: boolean) => state.setState({ isOnPhone }),

  isOnPhone: ({ isOnPhone, others } = state.getState()) =>
    isOnPhone || others.some((other) => other.isOnPhone),

  /**
   * From now on, all tabs of the browser know of each other. A hidden one falls silent for another at
   * once, but takes a device back only when the doctor returns to it: he wouldn't know that he is
   * heard there again.
   */
  share() {
    const tell = betweenTabs<Word>('devices', (others, isHidden) => {
      const isQuiet = others.every(({ turns, isOnPhone }) => turns.length === 0 && !isOnPhone);
      if (!isHidden || !isQuiet) state.setState({ others });
    });
    state.subscribe(({ turns, isOnPhone }, before) => {
      if (turns === before.turns && isOnPhone === before.isOnPhone) return;
      tell({ turns: turns.map(({ user, ...turn }) => turn), isOnPhone });
    });
  },
};
