export type ViewOptions = {
  /** The doctor wants to find the file again. */
  isKept?: boolean;
  /** Whether he is still where he has asked for it, and signed in */
  isAwaited?: () => boolean;
};
