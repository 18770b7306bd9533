import { isTooNested } from '../../src/utils/isTooNested.ts';
import { MINUTE } from '../clock.ts';
import { Limit } from '../Limit.ts';

/**
 * What one phone tells another by way of this server, many times more than connections need. To a few
 * bytes a phone may answer with all that it has sent before: thousands would stop it, and fill its line.
 */
const signals = new Limit(600, MINUTE);

/**
 * In signs: a phone takes long to read large ones. An offer names all that was shown before: after
 * twenty shared screens it has 100,000, and each further one needs two.
 */
const length = new Limit(2_000_000, MINUTE);

/** A phone that can't read one drops its line: a listener could keep the speaker away from his own hall. */
export const admitSignal = (key: string, signal: unknown) =>
  !isTooNested(signal) &&
  signals.admit(key) &&
  length.admit(key, JSON.stringify(signal ?? '').length);
