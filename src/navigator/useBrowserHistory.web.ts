import type { NavigationState, PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { goBack, navigationRef } from '../navigation/navigationService';
import { tellBackPress } from '../utils/onBackPress.web';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Of the fifty entries that browsers keep for a tab, those that the app uses. Going back to one that
 * was dropped does nothing, without a word.
 */
const MOST_ENTRIES = 40;

/** How many steps back there are from the screen that is shown, those below it included. */
const depthOf = (state?: State): number => {
  if (!state) return 0;
  const index = state.index ?? state.routes.length - 1;
  if (state.type === 'tab')
    return (state.history?.length ?? 1) - 1 + depthOf(state.routes[index]?.state);
  return state.routes
    .slice(0, index + 1)
    .reduce((steps, route) => steps + depthOf(route.state), index);
};

/**
 * Closes the topmost dialog or sheet by sending it an Escape key. Tells whether there was one;
 * those that are already closing are hidden and don't count.
 */
const closeLayer = () => {
  const isOpen = !!document.querySelector('[aria-modal="true"]:not([aria-hidden="true"])');
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  return isOpen;
};

/** Marks our history entries, to tell them from those made before the page was reloaded. */
const load = Date.now();

/**
 * Keeps an entry in the browser's history for each open screen, as far as it has room, so that the
 * browser's back button works like the app's.
 */
export const useBrowserHistory = () => {
  useEffect(() => {
    let entry = 0;
    let isFollowing = false;

    const mark = (write: 'pushState' | 'replaceState') =>
      window.history[write]({ load, entry }, '');

    const follow = () => {
      // Going back takes a moment, and an entry added meanwhile would come at the wrong place: closing
      // the last screen would then lead out of the app.
      if (isFollowing) return;
      const depth = Math.min(depthOf(navigationRef.getRootState()), MOST_ENTRIES);
      if (depth < entry) {
        isFollowing = true;
        window.history.go(depth - entry);
      }
      while (entry < depth) {
        entry += 1;
        mark('pushState');
      }
    };

    const onPop = ({ state }: PopStateEvent) => {
      const steps = state?.load === load ? entry - state.entry : 1;
      entry -= steps;
      if (state?.load !== load) mark('replaceState');
      if (isFollowing) {
        isFollowing = false;
        follow();
        return;
      }
      if (!closeLayer() && !tellBackPress()) for (let step = 0; step < steps; step += 1) goBack();
      // Put the history right afterwards: a screen may have refused to close, and a closed one
      // can't be reopened by "forward".
      setTimeout(follow);
    };

    mark('replaceState');
    const stop = navigationRef.addListener('state', follow);
    window.addEventListener('popstate', onPop);
    return () => {
      stop();
      window.removeEventListener('popstate', onPop);
    };
  }, []);
};
