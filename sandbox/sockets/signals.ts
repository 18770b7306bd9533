import { MINUTE } from '../clock.ts';
import { Limit } from '../Limit.ts';

/**
 * What one phone tells another by way of this server, many times more than connections need. To a few
 * bytes a phone may answer with all that it has sent before: thousands would stop it, and fill its line.
 */
export const signals = new Limit(600, MINUTE);
