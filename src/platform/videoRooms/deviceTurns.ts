import { createStore } from 'zustand/vanilla';
import type { TrackKind } from './records';

type Users = readonly object[];

const users = createStore<Readonly<Record<TrackKind, Users>>>(() => ({ audio: [], video: [] }));

const others = (type: TrackKind, user: object) =>
  users.getState()[type].filter((other) => other !== user);

/**
 * The doctor is heard and seen in one room at a time: where he came in last, or has switched the device
 * on since. When he leaves that one, the room before has it again.
 */
export const deviceTurns = {
  ...users,
  take: (type: TrackKind, user: object) =>
    users.setState({ [type]: [...others(type, user), user] }),
  giveBack: (type: TrackKind, user: object) => users.setState({ [type]: others(type, user) }),
  isWaiting(type: TrackKind, user: object) {
    const all = users.getState()[type];
    return all.includes(user) && all.at(-1) !== user;
  },
};
