/*
 * Runs the hook's encryption operations with real clients against the sandbox key service, with
 * several phones in one process. Each phone has its own storage, and the service is where they
 * find each other's cards and groups. The store decides whose client the operations use, so a test
 * switches phones with `use` before it acts as somebody else. The tests share the store and the
 * log spy, and keep apart by their own user and group ids.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { keyServiceOf, setChannelLookup } from '../../../sandbox/encryption/keyService';
import { EThree } from '../../platform/encryption/EThree';
import type { Card } from '../../platform/encryption/records';
import { setAuthStack, setEthreeAction } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { encryption } from '../services/encryption';
import { useE3kit } from './contractOnly';

const ROOM = 'group_messaging:ward';
const members = { '1': {}, '2': {}, '3': {} };

/**
 * One spy for the whole file: it keeps the output quiet, and what it has collected lets a test
 * prove that no message text was logged.
 */
const log = jest.spyOn(console, 'log').mockImplementation();
const logged = () => log.mock.calls.flat().join('\n');

const openPhone = async (identity: string) => {
  // A map for each phone, so private keys of one are never found by another.
  const values = new Map<string, string>();
  const client = await EThree.open(identity, keyServiceOf(identity), {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
  });
  // Publishes the card by which others find this phone. A doctor without this call, such as 3 in
  // the first test, can't be given a key.
  await client.register();
  return client;
};

/** The app in the hands of one doctor. */
const use = (client: EThree) =>
  act(() => {
    // The session is derived from the client, identity "12" giving user 12, so that the two can't
    // disagree.
    store.dispatch(setAuthStack({ userID: Number(client.identity) } as Session));
    store.dispatch(setEthreeAction(client));
  });

let channelMembers: string[];
beforeEach(() => {
  channelMembers = ['1', '2', '3'];
});
// The function reads the variable at each lookup, so a test changes the membership just by
// assigning `channelMembers`.
setChannelLookup(() => ({ members: channelMembers, hasMessages: false }));
encryption.setUp?.();

/**
 * Taken once, from the first render. The operations find the current client when they are called,
 * so this object serves after each `use`; its `eThree` would be out of date.
 */
const { current: kit } = renderHook(useE3kit, {
  wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
}).result;

test('all members of a channel end up in one group, whoever opens it first', async () => {
  const [anh, binh] = [await openPhone('1'), await openPhone('2')];
  use(anh);
  // Neither of these two calls can give a group: the first has no channel id, and in the second
  // the owner 3 isn't among the members 8 and 9.
  expect(await kit.initAndLoadGroup(undefined, '2', members)).toBeUndefined();
  expect(await kit.initAndLoadGroup(ROOM, '3', { '8': {}, '9': {} })).toBeUndefined();
  expect(logged()).toContain(`Created group failed, owner not found  ${ROOM}`);

  // The owner, 3, has never used the app.
  const group = await kit.initAndLoadGroup(ROOM, '3', members);
  const text = await kit.justEncrypt('Chào', group);

  use(binh);
  // This phone hasn't loaded the group yet, and operations that go by the id alone don't load it.
  await expect(kit.groupEncrypt('Chào', ROOM)).rejects.toThrow('missing');
  const sameGroup = await kit.initAndLoadGroup(ROOM, '3', members);
  // The initiator is 1, who opened the channel first, although 3 is passed as its owner.
  expect(sameGroup?.initiator).toBe('1');
  expect(await kit.initAndLoadGroup(ROOM, '3', members)).toBe(sameGroup);
  expect(await kit.justDecrypt(text, sameGroup, '1')).toBe('Chào');
  const cards = await kit.findUsers(['1', '2']);
  expect(await kit.justDecryptWithCard(text, sameGroup, cards?.['1'])).toBe('Chào');

  const answer = await kit.groupEncrypt('Vâng', ROOM);
  use(anh);
  expect(await kit.groupDecrypt(answer, ROOM, '2')).toBe('Vâng');
  // The answer was written by 2, so the card of 1 doesn't fit its signature. In the next check the
  // sender 3 has no card at all.
  await expect(kit.justDecryptWithCard(answer, group, cards?.['1'])).rejects.toThrow('not signed');
  await expect(kit.justDecrypt(answer, group, '3')).rejects.toThrow('missing');
  expect(logged()).not.toMatch(/Chào|Vâng/);
});

test('a group stays whose maker has left, and he reads nothing new', async () => {
  const id = 'group_messaging:circle';
  const [owner, maker, newcomer] = [
    await openPhone('11'),
    await openPhone('12'),
    await openPhone('13'),
  ];
  // The group is made while 11 and 12 are the members. Afterwards 13 takes the place of 12, so the
  // group's maker is no longer in the channel.
  channelMembers = ['11', '12'];
  const card = await owner.findUsers('12');
  const former = await maker.createGroup(id, await maker.findUsers(['11']));
  const text = await former.encrypt('Chào');
  channelMembers = ['11', '13'];

  use(owner);
  // A group whose maker isn't a member is not accepted unless he is named as a former one.
  expect(await kit.initAndLoadGroup(id, '11', { '11': {}, '13': {} })).toBeUndefined();
  // The order matters: the owner names 12 as a former member and then adds the present members.
  // The newcomer names nobody, and comes only after that.
  for (const [phone, formerMembers] of [[owner, ['12']], [newcomer]] as const) {
    use(phone);
    const group = await kit.initAndLoadGroup(id, '11', { '11': {}, '13': {} }, formerMembers);
    expect(await kit.justDecrypt(text, group, '12')).toBe('Chào');
    await group?.update();
    await group?.add(await phone.findUsers(channelMembers));
    const answer = await kit.justEncrypt('Vâng', group);
    await expect(former.decrypt(answer, card)).rejects.toThrow();
  }
});

test('the first key is also for whoever has replaced his own since this phone saw it', async () => {
  const id = 'group_messaging:new';
  const [maker, colleague] = [await openPhone('21'), await openPhone('22')];
  channelMembers = ['21', '22'];
  // Lets the maker's phone remember the colleague's first card, which the rotation then makes out
  // of date. A group made from the remembered card would leave him out.
  await maker.findUsers(channelMembers);
  await colleague.rotatePrivateKey();
  use(maker);
  const group = await kit.initAndLoadGroup(id, '21', { '21': {}, '22': {} });
  expect(group?.isKnownTo(channelMembers)).toBe(true);
  // The doctor is still told.
  expect((await maker.findUsers('22')).changed).toBe(true);
});

test('whoever has a card only later gets keys without the one who was alone before', async () => {
  const id = 'group_messaging:early';
  const people = { '30': {}, '31': {}, '32': {} };
  channelMembers = Object.keys(people);
  // Only 31 has a card at this point, so the group's first key is for him alone.
  use(await openPhone('31'));
  await kit.initAndLoadGroup(id, '30', people);

  const newcomer = await openPhone('32');
  use(newcomer);
  const group = await kit.initAndLoadGroup(id, '30', people);
  // The newcomer finds the group but has no key to it. Adding the present members from his own
  // phone ends that, without any help from 31.
  expect(group?.isShutOut).toBe(true);
  await group?.add(await newcomer.findUsers(channelMembers));
  expect(group?.isShutOut).toBe(false);
  expect(await kit.initAndLoadGroup(id, '30', people)).toBe(group);
});

test('before the client has started', async () => {
  act(() => void store.dispatch(setEthreeAction(null)));
  const card = {} as Card;
  // Without a client there are two manners of failing. These resolve to nothing, so a caller can't
  // take a quiet return for success; those in the next list reject.
  for (const quiet of [
    () => kit.findUsers('1'),
    kit.getMe,
    kit.hasLocalPrivateKey,
    kit.register,
    kit.backupPrivateKey,
    () => kit.loadGroup(ROOM, '1'),
    () => kit.createGroup(ROOM, ['1'], '1'),
  ])
    expect(await quiet()).toBeUndefined();
  for (const failing of [
    kit.restorePrivateKey,
    kit.rotatePrivateKey,
    kit.cleanup,
    kit.unregister,
    () => kit.getGroup(ROOM),
    () => kit.deleteGroup(ROOM),
    () => kit.groupEncrypt('', ROOM),
    () => kit.authEncrypt('', [card]),
  ])
    await expect(failing()).rejects.toThrow('not started');
  expect(await kit.justDecrypt('', undefined, '')).toBe('');
});
