import { AppState } from 'react-native';
import { seal } from '../../platform/secrets/sealer';
import { taskQueue } from '../../utils/taskQueue';

const PAUSE = 300;
/** Whoever types without a pause may go on for minutes, and a tab closes without a word. */
const PERIOD = 1000;

/** Keeps what is being written, readable only on this phone. Begins with what is kept already. */
export const draftKeeper = (keep: (sealed: string) => Promise<unknown>, kept = '') => {
  let [content, last] = [kept, kept];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitsSince: number | undefined;
  const inTurn = taskQueue();
  const save = () => {
    clearTimeout(timer);
    waitsSince = undefined;
    if (content === last) return;
    const written = content;
    last = written;
    inTurn(async () => keep(written && (await seal(written)))).catch(() => {});
  };
  const leaving = AppState.addEventListener('change', (state) => {
    if (state !== 'active') save();
  });
  return {
    save,
    change(next: string) {
      content = next;
      clearTimeout(timer);
      waitsSince ??= Date.now();
      const rest = waitsSince + PERIOD - Date.now();
      // What has been sent must not come back.
      if (next) timer = setTimeout(save, Math.min(PAUSE, rest));
      else save();
    },
    end() {
      leaving.remove();
      save();
    },
  };
};
