/**
 * `entering` begins with the first attempt, since others may see and hear the doctor at any moment
 * from then on.
 */
export type Whereabouts = 'outside' | 'entering' | 'inside';

/**
 * Makes sure that a doctor whom others see and hear knows it, and doesn't leave the room by
 * accident. Use `useLeaveQuestion` for a room with a screen of its own, and `useCardGuard` for a
 * meeting that can be shrunk to a card.
 */
export type RoomGuard = {
  /** Whether the room is visible. It isn't entered while another screen covers it. */
  isInSight: boolean;
  setWhereabouts: (whereabouts: Whereabouts) => void;
};

/** For viewers, whom nobody sees or hears */
export const viewerGuard: RoomGuard = { isInSight: true, setWhereabouts() {} };
