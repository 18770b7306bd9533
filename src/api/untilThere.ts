const ASK_AGAIN_AFTER = 10_000;

/** As `refetchInterval`, where the doctor waits on a screen for what others have yet to do */
export const untilThere =
  <Answer>(isThere: (answer: Answer) => boolean) =>
  ({ state: { data } }: { state: { data?: Answer } }) =>
    data !== undefined && !isThere(data) && ASK_AGAIN_AFTER;
