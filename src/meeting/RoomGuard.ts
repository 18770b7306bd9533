/**
 * Keeps the doctor from leaving a room unawares while others see and hear him there. A screen gets one
 * from `useLeaveQuestion`, the meeting that can be made small from `useCardGuard`.
 */
export type RoomGuard = {
  /** He is inside, until the returned function is called. */
  hold: () => () => void;
};

/** For one who only watches, and whom nobody sees or hears */
export const viewerGuard: RoomGuard = { hold: () => () => {} };
