/**
 * Waits for a change, and then until what shows it has been read anew. After a failure nobody waits
 * for that, but it is read all the same: perhaps only the answer was lost.
 */
export const thenReload = async <Answer>(
  change: Promise<Answer>,
  reload: () => Promise<unknown>,
) => {
  const answer = await change.catch((failure) => {
    void reload();
    throw failure;
  });
  await reload();
  return answer;
};
