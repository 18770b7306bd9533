export type ViewOptions = {
  /** The doctor wants to find the file again. */
  isKept?: boolean;
  /** Whose file it is: the app's own viewer says so. */
  patient?: string;
  /** Whether he is still where he has asked for it, and signed in */
  isAwaited?: () => boolean;
};
