import type { Row, Statement } from './database';
import { migrations } from './migrations';

const NEWEST = Math.max(...Object.keys(migrations).map(Number));

/** One by one, as a tab takes them. None of them has a semicolon in a text. */
const stepsAfter = (version: number) =>
  Object.entries(migrations)
    .filter(([number]) => Number(number) > version)
    .flatMap(([, sql]) => sql.split(';'))
    .filter((sql) => sql.trim())
    .map((sql): Statement => [sql]);

/** For a file that an older app has open, in another tab: it carries out what it is sent. */
export const bringUpToDate = async (run: (batch: Statement[]) => Promise<Row[][]>) => {
  const [[row] = []] = await run([['PRAGMA user_version']]);
  const steps = stepsAfter(Number(row?.user_version));
  if (steps.length > 0) await run([...steps, [`PRAGMA user_version = ${NEWEST}`]]);
};
