import { createStore } from 'zustand/vanilla';
import type { TrackKind } from './records';

type Users = Readonly<Record<TrackKind, readonly object[]>>;
type Owners = Readonly<Partial<Record<TrackKind, object>>>;

const turns = createStore<Users & { running: Owners }>(() => ({
  audio: [],
  video: [],
  running: {},
}));

const others = (type: TrackKind, user: object) =>
  turns.getState()[type].filter((other) => other !== user);

/**
 * Makes sure that the doctor is heard and seen in only one room at a time: the one that he entered
 * last, or where he switched the device on last. When he leaves it, the previous room gets the
 * device back.
 */
export const deviceTurns = {
  ...turns,
  take: (type: TrackKind, user: object) =>
    turns.setState({ [type]: [...others(type, user), user] }),
  giveBack: (type: TrackKind, user: object) => turns.setState({ [type]: others(type, user) }),
  isWaiting(type: TrackKind, user: object) {
    const all = turns.getState()[type];
    return all.includes(user) && all.at(-1) !== user;
  },
  /** Whose device is on or off now */
  mark(type: TrackKind, user: object, isOn: boolean) {
    const { running } = turns.getState();
    if (isOn || running[type] === user)
      turns.setState({ running: { ...running, [type]: isOn ? user : undefined } });
  },
  isOnElsewhere(type: TrackKind, user: object) {
    const owner = turns.getState().running[type];
    return !!owner && owner !== user;
  },
};
