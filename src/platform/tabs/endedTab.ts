/** A phone's app begins anew once it has been ended. */
export const endedTab = {
  /** Keeps what `readPlace` returns for a tab that the browser ends in the background. */
  watch: (_readPlace: () => Promise<string | undefined>) => () => {},
  takePlace: (): string | null => null,
};
