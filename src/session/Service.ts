import type { Session } from '../store/records';
import type { RootState } from '../store/rootReducer';

/** An outside service that works for the signed-in doctor. Each has what it needs of this. */
export type Service = {
  /** For the log */
  name: string;

  /** Once in a process, before anybody is signed in: tells the service what it needs of the app. */
  setUp?(): void;

  /**
   * At the sign-in and at each start of the app, again when the network is back, and again when
   * something has changed that it follows. One that fails is tried again.
   */
  start?(session: Session): unknown;
  follows?(state: RootState): unknown[];
  /** Starts at once, also without a network. The others leave the first screen its turn. */
  isLocal?: true;

  /** At the sign-out, while the session is still good. */
  stop?(session: Session): unknown;
  /** The others need it for their own stop. */
  stopsLast?: true;

  /** Once nobody is signed in: nothing of the doctor stays in the app or on the phone. */
  forget?(session: Session | null): unknown;
};
