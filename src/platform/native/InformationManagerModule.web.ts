/*
 * Gives the browser no module, so callers must allow for undefined.
 */
import type { InformationManager } from './InformationManagerModule';

export const InformationManagerModule: InformationManager | undefined = undefined;
