import type { CallOnScreen } from './callsOnScreen';

/** Whether somebody hears the doctor on the phone, or will as soon as he answers. */
export const isOnPhone = (calls: readonly CallOnScreen[]) =>
  calls.some(
    ({ isIncoming, isAnswered, isHeld, isOver }) =>
      !isOver && !isHeld && (isAnswered || !isIncoming),
  );
