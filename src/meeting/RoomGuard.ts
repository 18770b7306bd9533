/** `entering` from the first attempt on: he may be seen and heard at any moment. */
export type Whereabouts = 'outside' | 'entering' | 'inside';

/**
 * Keeps the doctor from being in a room unawares, and from leaving it so, while others see and hear him
 * there. A screen gets one from `useLeaveQuestion`, the meeting that can be made small from
 * `useCardGuard`.
 */
export type RoomGuard = {
  /** Whether he sees the room: nobody goes in below another screen. */
  isInSight: boolean;
  turn: (whereabouts: Whereabouts) => void;
};

/** For one who only watches, and whom nobody sees or hears */
export const viewerGuard: RoomGuard = { isInSight: true, turn() {} };
