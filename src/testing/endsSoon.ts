import { runInNewContext } from 'node:vm';

/**
 * Gives the result of work on a very long text. A pattern that loses itself in one needs minutes or
 * years on any machine, and is stopped.
 */
export const endsSoon = <Result>(work: () => Result): Result =>
  runInNewContext('work()', { work }, { timeout: 20_000 });
