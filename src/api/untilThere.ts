import { REFRESH } from '../utils/queryClient';

const ASK_AGAIN_AFTER = 10_000;

/**
 * Use it as `refetchInterval`: polls faster until `isThere`, when the doctor waits for something that
 * others have yet to do.
 */
export const untilThere =
  <Answer>(isThere: (answer: Answer) => boolean, otherwise = REFRESH) =>
  ({ state: { data } }: { state: { data?: Answer } }) =>
    data !== undefined && !isThere(data) ? ASK_AGAIN_AFTER : otherwise;
