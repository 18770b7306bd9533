/** A phone has all files of its version. */
export const newVersion = {
  /** Whether the host has only the files of another version by now */
  isThere: async () => false,
  /** Loads the page anew, which then takes over the `place`. */
  load(_place: string) {},
  takePlace: (): string | null => null,
};
