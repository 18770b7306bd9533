import { createStore } from 'zustand/vanilla';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { withTimeout } from '../../utils/withTimeout';
import type { ChatClient } from '../chat/ChatClient';
import type { ChatStore } from './ChatStore';

const LAST_CHANCE = 3000;

const state = createStore<{ store?: ChatStore }>(() => ({}));

let client: ChatClient | null = null;

const loadModules = async () => {
  const [{ chatDatabase }, { loss }, { ChatStore }, { keptFolder }, { forgetChats }] =
    await Promise.all([
      import('./chatDatabase'),
      import('./sqliteFile'),
      import('./ChatStore'),
      import('./keptFolder'),
      // A doctor may sign out on a dead line, when a browser can load nothing any more.
      import('./forgetChats'),
    ]);
  return { chatDatabase, loss, ChatStore, keptFolder, forgetChats };
};
let modules: Awaited<ReturnType<typeof loadModules>> | undefined;

/** The store of whoever is signed in to the chat */
export const openedStore = {
  ...state,

  /** Before there is a client, so that the screens find both together */
  async load() {
    modules ??= await loadModules();
    return modules;
  },

  /** For the client that the screens have now, or for none. After a failure it can be asked for again. */
  async follow(wanted: ChatClient | null, userId: string) {
    if (wanted === client) return;
    client = wanted;
    state.getState().store?.stop();
    state.setState({ store: undefined });
    if (!wanted) return;
    const giveUp = (failure: unknown) => {
      if (wanted === client) client = null;
      throw failure;
    };
    const { chatDatabase, loss, ChatStore, keptFolder } =
      modules ?? (await openedStore.load().catch(giveUp));
    if (wanted !== client) return;
    const store = new ChatStore(chatDatabase, wanted, userId, keptFolder);
    // First: what was written before a reload is in the file before the screens ask for it.
    const started = store.start();
    state.setState({ store });
    if (!(await started)) return;
    // A page may be reloaded before he has read it.
    const seen = { text: 'OK', style: 'cancel', onPress: () => void loss.note(null) } as const;
    alert(translate('common.alert'), translate('Channel.unsentLost'), [seen]);
  },

  /** What the doctor has yet to send gets a last chance before he leaves. */
  async finish() {
    const { store } = state.getState();
    if (store) await withTimeout(LAST_CHANCE, store.finish()).catch(() => {});
  },

  /** How many messages the service doesn't have yet */
  async countUnsent() {
    return (await state.getState().store?.countUnsent()) ?? 0;
  },

  /** How many texts would be lost with the page, since this phone has no room for them */
  countUnkept() {
    return state.getState().store?.unkept.getState().names.length ?? 0;
  },

  async forget(userId: string) {
    const { chatDatabase, forgetChats } = await openedStore.load();
    await forgetChats(chatDatabase, userId);
  },
};
