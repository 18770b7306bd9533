import type { Session } from '../store/records';
import type { RootState } from '../store/rootReducer';

/**
 * A service that works for the signed-in doctor, such as chat, calls or push. It implements only
 * the steps that it needs.
 */
export type Service = {
  /** For the log */
  name: string;

  /**
   * Called once when the process starts, before anybody is signed in, to connect the service to the
   * app.
   */
  setUp?(): void;

  /**
   * Called after the sign-in and at each start of the app, whenever the network comes back, and
   * whenever a value from `follows` has changed. Called again later if it throws.
   */
  start?(session: Session): unknown;
  follows?(state: RootState): unknown[];
  /**
   * Starts at once and without a network. Other services wait for a network, and until the first
   * screen is drawn.
   */
  isLocal?: true;

  /** Called at the sign-out while the session is still valid, for last requests. */
  stop?(session: Session): unknown;
  /** Stops after the others, because they need it to stop. */
  stopsLast?: true;

  /**
   * Called after the sign-out, to delete everything about the doctor from the app and the phone.
   */
  forget?(session: Session | null): unknown;
  /** Forgets before the sign-in screen comes: whoever sees that may close the browser at once. */
  forgetsFirst?: true;
};
