import type { Account } from './doctors/accounts.ts';

const finders = new WeakMap<object, Set<Account>>();

/** Remembers that a doctor knows the code of a record. */
export const noteFound = <Row extends object>(account: Account, row: Row) => {
  finders.set(row, new Set(finders.get(row)).add(account));
  return row;
};

/** Its number doesn't tell that: anybody can count. */
export const hasFound = (account: Account, row: object) => !!finders.get(row)?.has(account);
