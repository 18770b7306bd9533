/** What loading a part of the app fails with once the host has only another version's files. */
export const OUTDATED = 'Another version';

export const isOutdated = (failure: unknown) =>
  (failure as { message?: string } | null | undefined)?.message === OUTDATED;
