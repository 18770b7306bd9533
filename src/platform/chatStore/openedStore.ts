import { createStore } from 'zustand/vanilla';
import { inTime } from '../../utils/inTime';
import type { ChatClient } from '../chat/ChatClient';
import type { ChatStore } from './ChatStore';

const LAST_CHANCE = 3000;

const state = createStore<{ store?: ChatStore }>(() => ({}));

let client: ChatClient | null = null;

const loadDatabase = async () => (await import('./chatDatabase')).chatDatabase;

/** The store of whoever is signed in to the chat */
export const openedStore = {
  ...state,

  /** For the client that the screens have now, or for none */
  async follow(wanted: ChatClient | null, userId = '') {
    if (wanted === client) return;
    client = wanted;
    state.getState().store?.stop();
    state.setState({ store: undefined });
    if (!wanted) return;
    const [database, { ChatStore }] = await Promise.all([loadDatabase(), import('./ChatStore')]);
    if (wanted !== client) return;
    const store = new ChatStore(database, wanted, userId);
    state.setState({ store });
    await store.start();
  },

  /** What the doctor has yet to send gets a last chance before he leaves. */
  async finish() {
    const { store } = state.getState();
    if (store) await inTime(LAST_CHANCE, store.finish()).catch(() => {});
  },

  /**
   * Nothing stays after the sign-out but what couldn't be sent, encrypted: it goes out when the same
   * doctor comes back, and is gone when another one does.
   */
  async forget(userId: string) {
    const database = await loadDatabase();
    const { StoreWrites } = await import('./StoreWrites');
    const isEmpty = async () => {
      const [rows] = await database.executeSqlBatch(userId, [['SELECT id FROM pendingTasks']]);
      return rows?.length === 0;
    };
    if (await isEmpty().catch(() => true)) return database.deleteDatabase();
    const writes = new StoreWrites();
    writes.resetDB();
    await database.executeSqlBatch(userId, writes.statements);
  },
};
