import { AppState } from 'react-native';
import { attempt } from './attempt';
import { drafts } from './drafts';

/**
 * A phone may end an app or a browser tab that isn't in front, for example while the doctor takes a photo for
 * a form: he finds again what he was typing there. No browser asks him before.
 */
export const keepDrafts = () => {
  const watch = AppState.addEventListener('change', (state) => {
    if (state === 'background') void attempt('Drafts', () => drafts.store({ areOpen: true }));
  });
  return () => watch.remove();
};
