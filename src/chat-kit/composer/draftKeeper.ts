import { seal } from '../../platform/secrets/sealer';
import { taskQueue } from '../../utils/taskQueue';

const PAUSE = 300;
/**
 * In milliseconds: save at least this often, even while the doctor types without a pause. A browser
 * tab may be closed at any moment.
 */
const PERIOD = 1000;

/** Saves the draft of a composer, encrypted for this phone. */
export const draftKeeper = (keep: (sealed: string) => Promise<unknown>) => {
  let content = '';
  let last: string | undefined = '';
  let sendings = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitsSince: number | undefined;
  const inTurn = taskQueue();
  const save = () => {
    clearTimeout(timer);
    waitsSince = undefined;
    // In its turn the latest one: an older one might come back after its message was sent.
    inTurn(async () => {
      if (content === last) return;
      last = content;
      const before = sendings;
      const sealed = content && (await seal(content));
      // So might one whose message was sent while it was being encrypted.
      if (sendings === before) await keep(sealed);
    }).catch(() => {});
  };
  return {
    save,
    change(next: string) {
      content = next;
      clearTimeout(timer);
      waitsSince ??= Date.now();
      const rest = waitsSince + PERIOD - Date.now();
      // Save an emptied draft at once: a text that was sent must not come back.
      if (next) timer = setTimeout(save, Math.min(PAUSE, rest));
      else save();
    },
    /** With each message the stored draft is deleted, which may be the next text by then. */
    keepAgain() {
      sendings += 1;
      if (content) last = undefined;
    },
  };
};
