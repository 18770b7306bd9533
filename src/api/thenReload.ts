/**
 * Waits for a change, and then until what shows it has been read anew. After a failure nobody waits
 * for that, but it is read all the same: perhaps only the answer was lost.
 */
export const thenReload = async (change: Promise<unknown>, reload: () => Promise<unknown>) => {
  try {
    await change;
  } catch (failure) {
    void reload();
    throw failure;
  }
  await reload();
};
