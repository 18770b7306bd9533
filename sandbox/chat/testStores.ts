/*
 * Runs the app's chat store over real database files, so that a test can kill the app and start it
 * again on the same phone. `startApp` signs in a client without connecting it, opens the phone's
 * file and starts the store; the line comes up only with `goOnline`. `kill` ends the app but
 * leaves its file and the kept pictures, which the next `startApp` finds. The other doctor's view
 * comes from `atPartner`, to compare what really reached the service.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import type { ChatClient } from '../../src/platform/chat/ChatClient.ts';
import type { ChatAttachment, ChatMessage } from '../../src/platform/chat/records.ts';
import type { ChatStore as Store } from '../../src/platform/chatStore/ChatStore.ts';
import type { Database } from '../../src/platform/chatStore/database.ts';
import type { KeptFiles } from '../../src/platform/chatStore/KeptFiles.ts';
import { idOf, listChannels, testPhones } from './testPhones.ts';

const { ChatStore } = await import('../../src/platform/chatStore/ChatStore.ts');
const { QuickSqliteClient } = await import('../../src/platform/chatStore/QuickSqliteClient.ts');
const { newMessageId } = await import('../../src/platform/chat/messageId.ts');
const { FileGone } = await import('../../src/platform/chatStore/KeptFiles.ts');
const { nodeFile } = await import('../../src/platform/chatStore/nodeFile.ts');

export type App = {
  client: ChatClient;
  store: Store;
  database: Database;
  goOnline(): Promise<unknown>;
};

/** As the conversation's screen does it */
export const write = async (
  { store, client }: App,
  channel: ChatChannel,
  text: string,
  attachments: ChatAttachment[] = [],
) => {
  // The id is made on the phone from the user, a random part and the messages known, so the
  // message has one before the service has seen it.
  const message: ChatMessage = {
    id: newMessageId(client.userID, crypto.randomUUID(), channel.state.known),
    text,
    attachments,
    type: 'regular',
    user: client.user,
    created_at: channel.timeForNew(),
  };
  await store.sendMessage(channel, message);
  return message;
};

/**
 * Picks by the doctor's id, so it includes what he wrote before the test or from another phone.
 */
export const ownTexts = ({ state }: ChatChannel) =>
  state.messages.filter(({ user }) => user?.id === idOf('doctor')).map(({ text }) => text);

/**
 * Undefined if the message isn't in the list.
 */
export const statusOf = ({ state }: ChatChannel, { id }: ChatMessage) =>
  state.messages.find((message) => message.id === id)?.status;

/** Phones that keep their chats when the app dies */
export const testStores = () => {
  const phones = testPhones();
  const { newClient, credentials, connect } = phones;
  const folder = mkdtempSync(join(tmpdir(), 'chats-'));

  // Apps still alive, for the cleaning up at the end. `kill` takes its app out, so one that a test
  // has killed isn't stopped twice.
  const running = new Set<App>();
  after(async () => {
    // Must be over before the folder goes, as the stores still work with files in it. The spread
    // makes a copy, because `kill` changes the set.
    await Promise.all([...running].map(kill));
    rmSync(folder, { recursive: true });
  });

  /** Pictures that the doctors have on their phones */
  const copies = new Map<string, string>();
  const files: KeptFiles = {
    // The name serves as the key of the copy, so a second picture of the same name takes the place
    // of the first.
    keep: async ({ uri, name }) => {
      copies.set(name, uri);
      return name;
    },
    addressOf: async (copy) => {
      const uri = copies.get(copy);
      // A copy that was dropped, or that a test removed from `copies`, is reported by the error
      // made for it.
      if (!uri) throw new FileGone();
      return uri;
    },
    // `void` hides the boolean that `delete` returns.
    drop: async (copy) => void copies.delete(copy),
  };

  /** The app with what it finds on the phone; `phone` names its file, `through` may hinder it. */
  const startApp = async (phone: string, through = (file: Database) => file): Promise<App> => {
    const client = newClient();
    // Keeps the doctor signed in when a connection fails, so the store can go on working offline
    // for him.
    client.configure({ keepUserOnConnectFailure: true });
    // Asks the server for a token even if the app is to stay offline, so the sandbox itself has to
    // be reachable here.
    const { user: doctor, token } = await credentials('doctor');
    client.signIn(doctor, token);
    // The same `phone` leads to the same file, which is what makes a second start a restart.
    const database = through(new QuickSqliteClient(nodeFile(join(folder, phone))));
    const store = new ChatStore(database, client, doctor.id, files);
    await store.start();
    const app = { client, store, database, goOnline: () => client.connect(doctor, token) };
    running.add(app);
    return app;
  };

  const kill = async (app: App) => {
    running.delete(app);
    // The store stops first, so it no longer acts on the client when the line goes down.
    app.store.stop();
    await app.client.disconnect();
  };

  /** The direct channel of the two doctors, as the other one has it */
  const atPartner = async () => {
    // Makes a new client at each call, which the hook in `testPhones` disconnects.
    const { client } = await connect('partner');
    const members = [idOf('doctor'), idOf('partner')].toSorted().join();
    const found = (await listChannels(client)).find(
      ({ state }) => Object.keys(state.members).join() === members,
    );
    assert.ok(found);
    return found;
  };

  /** A picture as the composer adds it before it is at the service */
  const keepPicture = async ({ store }: App, name: string): Promise<ChatAttachment> => {
    const uri = 'data:image/png;base64,aGVsbG8=';
    const { copy, address } = await store.keepFile({ uri, name });
    // Keeps the name of the copy beside the local address, so the picture can still be found on
    // the phone when it is time to upload it.
    const originalFile = { copy, name, mimeType: 'image/png', isPicture: true };
    return { type: 'image', image_url: address, originalFile };
  };

  return { ...phones, startApp, kill, atPartner, copies, keepPicture };
};
