/*
 * Checks how message texts are decrypted, cached and retried, and how channel keys reach new
 * members, against a client made of mocks, so that no real cipher or server takes part. The mocked
 * group opens a text only with the key 'new', and the mocked server hands out that key for
 * whomever it is asked about. What the client already knows of a person therefore decides which
 * path a test takes. Several tests count the server's calls, since sharing requests matters as
 * much as the result. Tests about retries run on fake timers and have to move the clock
 * themselves.
 */
import { DecryptedTexts } from './DecryptedTexts';
import type { EThree } from './EThree';
import { asEdited } from './editedText';
import { initAndLoadGroup } from './groupOperations';
import { missingKey } from './missingKey';
import type { Card } from './records';
import { unreachable } from './unreachable';

// Automocked, so initAndLoadGroup returns undefined unless a test sets a result. It is reached
// only where getGroup gives null.
jest.mock('./groupOperations');

/**
 * Puts the sender before the text and lowers its case, so an expected value such as '1: chào' also
 * proves whose card was used.
 */
const decrypt = jest.fn(async (text: string, { identity, key }: Card) => {
  if (key !== 'new') throw new Error('Not signed by this key');
  return `${identity}: ${text.toLowerCase()}`;
});
const getGroup = jest.fn();
const findUsers = jest.fn();

/**
 * '7' is the only member with the role of owner, so loading this channel's group first needs the
 * card of '7', which the phone doesn't know.
 */
const channel = { cid: 'messaging:a', state: { members: { '1': {}, '7': { role: 'owner' } } } };
const message = (id: string, text: string, author = '7') => ({ id, text, user: { id: author } });

let texts: DecryptedTexts;
beforeEach(() => {
  getGroup.mockResolvedValue({ decrypt });
  // Like the real client, answers with cards by identity. None is marked as changed, so reading
  // with them leaves `replaced` empty.
  findUsers.mockImplementation(async (identities: string[]) =>
    Object.fromEntries(identities.map((identity) => [identity, { identity, key: 'new' }])),
  );
  // Three cases: '1' is read without the server, '2' fails with the known key and is then asked
  // about, and anybody else is asked about at once.
  const known: Record<string, string> = { '1': 'new', '2': 'old' };
  const knownCardOf = (identity: string) =>
    known[identity] && { identity, key: known[identity], earlier: [] };
  texts = new DecryptedTexts({ knownCardOf, getGroup, findUsers } as unknown as EThree);
});

test('a text is decrypted once, whoever asks, and each version of it by itself', async () => {
  const first = message('m', 'CHÀO', '1');
  expect(texts.read(first, channel)).toBeUndefined();
  // The first two calls share one running promise, and the later one finds the text in the cache;
  // hence a single decryption.
  await Promise.all([texts.decrypt(first, channel), texts.decrypt(first, channel)]);
  await texts.decrypt(first, channel);
  expect(decrypt).toHaveBeenCalledTimes(1);
  expect(texts.read(first, channel)).toEqual({ text: '1: chào' });

  // The same id with another text gives another cache key, so the old version stays readable where
  // it is quoted.
  const edited = message('m', asEdited('CHÀO EM'), '1');
  expect(texts.read(edited, channel)).toBeUndefined();
  expect(await texts.decrypt(edited, channel)).toEqual({ text: '1: chào em', isEdited: true });
  expect(texts.read(first, channel)).toEqual({ text: '1: chào' });
});

test('no sign in a text turns the order of its numbers', async () => {
  // A right-to-left mark and a right-to-left override: if they were kept, the dose could be
  // displayed in reverse, as 2 - 0 - 1.
  const dose = message('m', '\u200f1 - 0 - 2\u202e', '1');
  expect(await texts.decrypt(dose, channel)).toEqual({ text: '1: 1 - 0 - 2' });
});

test('what a text says is known for its author and its channel only', async () => {
  await texts.decrypt(message('m', 'CHÀO', '1'), channel);
  expect(texts.read(message('m', 'CHÀO', '2'), channel)).toBeUndefined();
  expect(texts.read(message('m', 'CHÀO', '1'), { ...channel, cid: 'messaging:b' })).toBeUndefined();
});

test('the server is asked once about all whose key is unknown here or has changed', async () => {
  const authors = ['1', '2', '3', '4'];
  const answers = authors.map((author) => texts.decrypt(message(author, 'A', author), channel));
  expect(await Promise.all(answers)).toEqual(authors.map((author) => ({ text: `${author}: a` })));
  // '2' comes last because its old key has to fail first. That still happens before the zero
  // timeout which sends the request, so one call covers all three.
  expect(findUsers.mock.calls).toEqual([[['3', '4', '2']]]);
});

test('a text that could not be decrypted is tried again', async () => {
  getGroup.mockResolvedValue(null);
  // Rejects once only. The error's name isn't NotAllowedError, so the group isn't loaded a second
  // time within the same try.
  jest.mocked(initAndLoadGroup).mockRejectedValueOnce(new Error('Network Error'));
  const lost = message('m', 'A', '1');
  expect(await texts.decrypt(lost, channel)).toEqual({ failure: new Error('Network Error') });
  expect(texts.read(lost, channel)).toHaveProperty('failure');

  jest.mocked(initAndLoadGroup).mockResolvedValueOnce({ decrypt } as never);
  expect(await texts.decrypt(lost, channel)).toEqual({ text: '1: a' });
  // The empty list is that of former members: this channel has neither a creator nor messages to
  // take them from.
  expect(jest.mocked(initAndLoadGroup)).toHaveBeenLastCalledWith(
    'group_messaging:a',
    '7',
    channel.state.members,
    [],
  );
});

test('the first key of a channel is also for somebody of whom the phone has yet to hear', async () => {
  getGroup.mockResolvedValue(null);
  const refusal = Object.assign(new Error('Refused'), { name: 'NotAllowedError' });
  const load = jest.mocked(initAndLoadGroup).mockRejectedValueOnce(refusal);
  load.mockResolvedValueOnce({ decrypt } as never);
  const members = { ...channel.state.members, '9': {} };
  const stale = {
    ...channel,
    // Replaces the state on the same object, as the members are read from the channel anew for the
    // second load. A copy taken before would still lack '9'.
    catchUp: async () => void Object.assign(stale, { state: { members } }),
  };
  await texts.groupOf(stale);
  expect(load).toHaveBeenLastCalledWith('group_messaging:a', '7', members, []);
});

test('a text on the screen is tried again until it can be read, and whoever draws it is told', async () => {
  jest.useFakeTimers();
  const isGone = Object.assign(new Error('Network Error'), unreachable);
  // Two failures, so that the third question, within the ten seconds below, is the first to
  // succeed.
  findUsers.mockRejectedValueOnce(isGone).mockRejectedValueOnce(isGone);
  const urgent = message('m', 'GẤP', '3');
  const draw = jest.fn();
  const stop = texts.watch(urgent, channel, draw);
  await jest.advanceTimersByTimeAsync(1000);
  expect(texts.read(urgent, channel)).toEqual({ failure: isGone });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(texts.read(urgent, channel)).toEqual({ text: '3: gấp' });
  // Once for the first failure and once for the text: a second failure of the same name is not
  // reported again.
  expect(draw).toHaveBeenCalledTimes(2);

  findUsers.mockRejectedValueOnce(isGone);
  const stopOther = texts.watch(message('n', 'A', '4'), channel, draw);
  await jest.advanceTimersByTimeAsync(1000);
  stop();
  stopOther();
  await jest.advanceTimersByTimeAsync(60_000);
  // Three questions about '3' and one about '4'. Once both are stopped, a whole minute adds none,
  // and no timer is left over.
  expect(findUsers).toHaveBeenCalledTimes(4);
  expect(jest.getTimerCount()).toBe(0);
});

test('a text that is being tried while the keys come is read at once', async () => {
  jest.useFakeTimers();
  let fail = () => {};
  decrypt.mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        // Set only when decrypt is called, which comes after the request for the card of '3' and
        // its timeout. So the clock has to move before `fail` is of use.
        fail = () => reject(new Error('No key yet'));
      }),
  );
  const early = message('m', 'GẤP', '3');
  const stop = texts.watch(early, channel, () => {});
  await jest.advanceTimersByTimeAsync(1000);
  // Must come before the failure: `open` compares the count of occasions from its start with the
  // present one, and tries once more at once if it has grown.
  texts.tryAgain();
  fail();
  await jest.advanceTimersByTimeAsync(1000);
  expect(texts.read(early, channel)).toEqual({ text: '3: gấp' });
  stop();
});

test('a text whose key a colleague has yet to hand over is read soon after he has', async () => {
  jest.useFakeTimers();
  const early = message('m', 'GẤP', '3');
  // The phone has no card of '3', so each try calls decrypt just once, and these rejections use up
  // two whole tries.
  decrypt.mockRejectedValueOnce(missingKey('7')).mockRejectedValueOnce(missingKey('7'));
  const stop = texts.watch(early, channel, () => {});
  await jest.advanceTimersByTimeAsync(7000);
  expect(texts.read(early, channel)).toEqual({ text: '3: gấp' });
  stop();
});

test('channels of the same owner are opened after one question about him', async () => {
  getGroup.mockResolvedValue(null);
  jest.mocked(initAndLoadGroup).mockResolvedValue({ decrypt } as never);
  const channels = ['a', 'b', 'c'].map((id) => ({ ...channel, cid: `messaging:${id}` }));
  const read = channels.map((one) => texts.decrypt(message('m', 'A', '1'), one));
  expect(await Promise.all(read)).toEqual(channels.map(() => ({ text: '1: a' })));
  // The author '1' is known, so the only question is about the owner, '7'. The three channels are
  // as many as may load at the same time.
  expect(findUsers.mock.calls).toEqual([[['7']]]);
});

test('whoever has joined learns that a colleague has yet to let him in, and when it is done', async () => {
  getGroup.mockResolvedValue(null);
  jest.mocked(initAndLoadGroup).mockResolvedValue(undefined);
  const early = message('m', 'A', '1');
  // Fails the question about the owner, before any group is loaded. Nothing is learnt about the
  // keys, so `hasKeys` has to stay empty rather than say false.
  findUsers.mockRejectedValueOnce(new Error('Network Error'));
  await texts.decrypt(early, channel);
  expect(texts.hasKeys.getState()).toEqual({});
  await texts.decrypt(early, channel);
  expect(texts.hasKeys.getState()).toEqual({ 'messaging:a': false });
  getGroup.mockResolvedValue({ decrypt });
  expect(await texts.decrypt(early, channel)).toEqual({ text: '1: a' });
  expect(texts.hasKeys.getState()).toEqual({ 'messaging:a': true });
});

test('newcomers get the keys from a phone that has them; it makes none for them', async () => {
  const members = ['1'];
  // Adds to the same list that isKnownTo reads, so the second call below finds nobody lacking and
  // adds nobody.
  const add = jest.fn(async (cards: object) => void members.push(...Object.keys(cards)));
  const isKnownTo = (identities: string[]) => identities.every((id) => members.includes(id));
  getGroup.mockResolvedValue({ add, isKnownTo });
  expect(await texts.sharing.shareWithNewcomers(channel)).toBe(true);
  expect(await texts.sharing.shareWithNewcomers(channel)).toBe(true);
  expect(add).toHaveBeenCalledTimes(1);
  getGroup.mockResolvedValue(null);
  await texts.sharing.shareWithNewcomers(channel);
  expect(initAndLoadGroup).not.toHaveBeenCalled();
});

test('one phone lets newcomers in, and the next one soon if that does not', async () => {
  jest.useFakeTimers();
  const members = ['1', '2', '3'];
  const add = jest.fn(async (cards: object) => void members.push(...Object.keys(cards)));
  const isKnownTo = (identities: string[]) => identities.every((id) => members.includes(id));
  getGroup.mockResolvedValue({ add, isKnownTo });
  const online = { user: { online: true } };
  const state = { members: { '1': online, '2': {}, '3': online, '7': online } };
  // Each call is another member's phone with caches of its own, while the group and its members
  // are common to all.
  const shareFrom = (identity: string) => {
    const client = { identity, getGroup, findUsers } as unknown as EThree;
    return new DecryptedTexts(client).sharing.shareWithNewcomers({ cid: 'messaging:a', state });
  };
  const shares = ['3', '1'].map(shareFrom);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await Promise.all(shares)).toEqual([true, true]);
  expect(add).toHaveBeenCalledTimes(1);

  // Takes '7' out again, so that there is a newcomer once more. Now only the phone of '3' is at
  // work: it holds back for the first three seconds and has finished by six.
  members.pop();
  const share = shareFrom('3');
  await jest.advanceTimersByTimeAsync(3000);
  expect(add).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await share).toBe(true);
});

test('whoever has a new key gets the history only once the doctor has been told', async () => {
  const done: unknown[] = [];
  const add = async (cards: object) => void done.push(Object.keys(cards));
  const nothing = async () => {};
  const group = { add, decrypt, isKnownTo: () => false, keepOnly: nothing, update: nothing };
  getGroup.mockResolvedValue(group);
  // Only '7' comes with a changed key, so '1' can be added at once while '7' has to wait for the
  // notice.
  findUsers.mockImplementation(async (identities: string[]) =>
    Object.fromEntries(
      identities.map((identity) => [identity, { identity, key: 'new', changed: identity === '7' }]),
    ),
  );
  await texts.sharing.shareWithNewcomers(channel);
  await texts.sharing.share(channel, (identities) => done.push({ told: identities }));
  // The order is the point: '7' is added only after the callback has named him.
  expect(done).toEqual([['1'], { told: ['7'] }, ['1', '7']]);

  // Written by '7', the default author. His card is marked as changed, so reading his text
  // successfully records the new key.
  await texts.decrypt(message('m', 'A'), channel);
  expect(texts.replaced.getState()).toEqual({ '7': 'new' });
});
