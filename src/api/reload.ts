import { onlineManager, type Query, type QueryKey } from '@tanstack/react-query';
import { otherTabs } from '../platform/tabs/otherTabs';
import { queryClient } from '../utils/queryClient';
import { wait } from '../utils/wait';

/** In milliseconds: the longest that a change waits until it can be seen. */
const PATIENCE = 3000;

const isShown = (query: Query) => query.getObserversCount() > 0;
const isUnread = ({ state }: Query) => state.isInvalidated;

const readAnew = async (query: Query) => {
  if (query.state.data === undefined) {
    // The first answer may be older than the change.
    void query.cancel({ silent: true });
    if (!query.isActive()) return;
  }
  query.invalidate();
  await query.fetch(undefined, { cancelRefetch: true }).catch(() => {});
};

/** What the doctor has just changed may look as if nothing had been saved. */
export class NotReadAnew extends Error {}

const markAsOld = (query: Query) => {
  if (query.state.data !== undefined) query.setState({ status: 'error', error: new NotReadAnew() });
};

/** `reload` for a change that was made in another tab */
export const reloadHere = async (keys: readonly QueryKey[]) => {
  const cache = queryClient.getQueryCache();
  const concerned = keys.flatMap((queryKey) => cache.findAll({ queryKey }));
  const shown = concerned.filter(isShown);
  const hidden = concerned.filter((query) => !isShown(query));
  for (const query of hidden) query.invalidate();
  await Promise.race([Promise.all(shown.map(readAnew)), wait(PATIENCE)]);
  if (shown.some(isUnread) || !onlineManager.isOnline()) {
    // What no screen shows stays, too: on a dead line it is all that the doctor has.
    concerned.filter(isUnread).forEach(markAsOld);
    return;
  }
  for (const query of hidden)
    if (!isShown(query) && query.state.fetchStatus === 'idle') cache.remove(query);
};

/**
 * Call this after a change with the keys of all that may show it, or their beginnings. Resolves when
 * the doctor can see it, in front and on the screens below: the former state there would look as if
 * nothing had been saved. What takes longer than three seconds says until then that it may be old.
 * His other tabs follow.
 */
export const reload = (...keys: QueryKey[]) => {
  void otherTabs.tell({ changed: keys });
  return reloadHere(keys);
};

/**
 * Sends a `mark` that the doctor has read something. Nobody waits for it: if it fails, the next reading
 * sets it. His other tabs no longer count it.
 */
export const sendMark = (mark: Promise<unknown>, ...keys: QueryKey[]) =>
  void mark.then(() => otherTabs.tell({ changed: keys })).catch(() => {});

/**
 * Waits for a change and then for `reload`, if `reloading` returns it. After a failure nobody waits for
 * that, but it is read all the same: perhaps only the answer was lost.
 */
export const thenReload = async <Answer>(
  change: Promise<Answer>,
  reloading: () => Promise<unknown> | undefined,
) => {
  const answer = await change.catch((failure) => {
    void reloading();
    throw failure;
  });
  await reloading();
  return answer;
};
