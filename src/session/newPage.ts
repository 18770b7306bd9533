import { otherTabs } from '../platform/tabs/otherTabs';
import { setLoading } from '../store/actions';
import { readStoredState, store } from '../store/store';
import { withTimeout } from '../utils/withTimeout';
import { attempt } from './attempt';
import { getToken } from './currentSession';

/** In milliseconds, for the second back end above all: its sign-in would end with the page. */
const REST_TIME = 3000;

/**
 * In a browser, gives a doctor who has just signed in a new page, so that nothing of the one before stays
 * in memory. If she would lose something by it, she keeps this one.
 */
export const openNewPage = async (restOfSignIn: Promise<unknown>) => {
  store.dispatch(setLoading(true));
  await attempt('New page', async () => {
    if (!(await otherTabs.canRestart())) return;
    await withTimeout(REST_TIME, restOfSignIn);
    const { auth_stack } = (await readStoredState()).authStackReducer;
    if (auth_stack?.jwtToken !== getToken()) throw new Error('A full browser has not stored it');
    await otherTabs.restart();
  });
  store.dispatch(setLoading(false));
};
