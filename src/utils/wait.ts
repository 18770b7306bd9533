/**
 * Resolves after at least `time` milliseconds; it can't be cancelled and never rejects.
 */
export const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
