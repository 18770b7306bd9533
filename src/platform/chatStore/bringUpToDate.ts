import type { Row, Statement } from './database';
import { migrations } from './migrations';

/** Single statements, since a tab takes them one by one. None of them has a semicolon in a text. */
const stepsAfter = (version: number) =>
  Object.entries(migrations)
    .filter(([number]) => Number(number) > version)
    .flatMap(([number, sql]) => [...sql.split(';'), `PRAGMA user_version = ${number}`])
    .filter((sql) => sql.trim())
    .map((sql): Statement => [sql]);

/**
 * Updates the tables of a file that another tab owns, which may run an older version of the app but
 * carries out any statement.
 */
export const bringUpToDate = async (run: (batch: Statement[]) => Promise<Row[][]>) => {
  const [[row] = []] = await run([['PRAGMA user_version']]);
  const steps = stepsAfter(Number(row?.user_version));
  if (steps.length > 0) await run(steps);
};
