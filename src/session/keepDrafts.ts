import { AppState, Platform } from 'react-native';
import { attempt } from './attempt';
import { drafts } from './drafts';

/** In milliseconds: how much of his typing a doctor may lose */
const PERIOD = 1000;

/**
 * A phone may end an app or a browser tab that isn't in front, for example while the doctor takes a photo for
 * a form: he finds again what he was typing there. No browser asks him before. A phone whose battery runs
 * empty doesn't even tell the app that it ends.
 */
export const keepDrafts = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const store = () => {
    clearTimeout(timer);
    timer = undefined;
    void attempt('Drafts', () => drafts.store({ areOpen: true }));
  };
  const watch = AppState.addEventListener('change', (state) => {
    if (state === 'background') store();
  });
  // A browser would read the chosen files anew each time.
  if (Platform.OS !== 'web')
    drafts.watch(() => {
      timer ??= setTimeout(store, PERIOD);
    });
  return () => {
    watch.remove();
    clearTimeout(timer);
    drafts.watch(() => {});
  };
};
