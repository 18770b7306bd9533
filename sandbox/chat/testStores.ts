import assert from 'node:assert/strict';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';
import type { ChatClient } from '../../src/platform/chat/ChatClient.ts';
import type { ChatStore as Store } from '../../src/platform/chatStore/ChatStore.ts';
import type { KeptFiles } from '../../src/platform/chatStore/KeptFiles.ts';
import { idOf, listChannels, testPhones } from './testPhones.ts';

const { ChatStore } = await import('../../src/platform/chatStore/ChatStore.ts');
const { QuickSqliteClient } = await import('../../src/platform/chatStore/QuickSqliteClient.ts');
const { nodeFile } = await import('../../src/platform/chatStore/nodeFile.ts');

export type App = { client: ChatClient; store: Store; goOnline(): Promise<unknown> };

/** Phones that keep their chats when the app dies */
export const testStores = () => {
  const phones = testPhones();
  const { newClient, credentials, connect } = phones;
  const folder = mkdtempSync(join(tmpdir(), 'chats-'));

  const running = new Set<App>();
  after(() => Promise.all([...running].map(kill)));

  /** Pictures that the doctors have on their phones */
  const copies = new Map<string, string>();
  const files: KeptFiles = {
    keep: async ({ uri, name }) => {
      copies.set(name, uri);
      return name;
    },
    addressOf: async (copy) => copies.get(copy) ?? '',
    drop: async (copy) => void copies.delete(copy),
  };

  /** The app with what it finds on the phone; `phone` names its file. */
  const startApp = async (phone: string, user = 'doctor') => {
    const client = newClient();
    client.configure({ keepUserOnConnectFailure: true });
    const { user: doctor, token } = await credentials(user);
    client.signIn(doctor, token);
    const database = new QuickSqliteClient(nodeFile(join(folder, phone)));
    const store = new ChatStore(database, client, doctor.id, files);
    await store.start();
    const app = { client, store, database, goOnline: () => client.connect(doctor, token) };
    running.add(app);
    return app;
  };

  const kill = async (app: App) => {
    running.delete(app);
    app.store.stop();
    await app.client.disconnect();
  };

  /** The direct channel of the two doctors, as the other one has it */
  const atPartner = async () => {
    const { client } = await connect('partner');
    const members = [idOf('doctor'), idOf('partner')].toSorted().join();
    const found = (await listChannels(client)).find(
      ({ state }) => Object.keys(state.members).join() === members,
    );
    assert.ok(found);
    return found;
  };

  return { ...phones, startApp, kill, atPartner, copies };
};
