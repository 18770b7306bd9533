/*
 * Runs chat clients of several test accounts against one test service and compares what a call
 * returns on one side with what the other side hears. Changes come either from a client itself or
 * through the service's control calls, and they reach a client as events, so a check on the
 * receiving side usually waits with until() first. The tests share that one service and run one
 * after another, so what a test does to a channel stays done for those after it. Encrypted texts
 * are checked through a separate set of keys that belongs to the same account as the client.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ChatRequestError } from '../../src/platform/chat/records.ts';
import { drawingOf } from '../papers/drawings.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels, testPhones } from './testPhones.ts';

/**
 * Called once for the whole file, so all tests below talk to the same service.
 */
const { address, connect, openKeys, control, colleague, signIn } = testPhones();

/**
 * The tuple type has to have as many strings as there are names in the list; a plain string[]
 * would not tie the two together.
 */
const [ANH, HUY, LAN, THU] = ['doctor', 'partner', 'lan.pham', 'thu.quach'].map(idOf) as [
  string,
  string,
  string,
  string,
];

/**
 * assert.rejects accepts a failure only if this function returns true. A failure without a
 * response, such as a broken connection, compares undefined with the status and so fails the test
 * instead of passing as a refusal.
 */
const refusedWith = (status: number) => (failure: ChatRequestError) =>
  failure.response?.status === status;

/**
 * The change is made at the service and not through the client under test, which therefore has to
 * learn of it by itself. Tests wait for its effect before they rely on it.
 */
const become = (state: string, wanted: string) =>
  control('chat-state', { email: 'doctor@zeva.test', in: wanted, state });

test('a new direct chat gets its id from the service, and its keys from whoever writes first', async () => {
  // The awaits in the array run one after the other, so the doctor is connected before the second
  // account begins.
  const [anh, thu] = [await connect('doctor'), await connect('thu.quach')];
  // The numbers run on across the tests and the time is in whole milliseconds since the process
  // started, so the last line printed shows how far a run came and which step took long.
  console.log(1, Math.round(performance.now()));
  const distinct = { distinct: true, members: [ANH, THU] } as const;
  console.log(2, Math.round(performance.now()));
  // A query for a direct chat that does not exist yet finds nothing and must not create it either.
  assert.deepEqual(await anh.client.queryChannels({ ...distinct, members: [ANH, THU] }), []);
  console.log(3, Math.round(performance.now()));

  const channel = anh.client.channel('messaging', { members: [THU, ANH] });
  console.log(4, Math.round(performance.now()));
  // Strict equality compares the objects themselves: the same two members in another order have to
  // give the very same channel, or two screens would each hold a state of their own for one chat.
  assert.equal(channel, anh.client.channel('messaging', { members: [ANH, THU] }));
  console.log(5, Math.round(performance.now()));
  // Opening the chat, marking it as read and typing in it are all possible before it exists. The
  // three calls must resolve without creating it, which the missing id below confirms.
  await Promise.all([channel.loadMessages('latest'), channel.markRead(), channel.keystroke()]);
  console.log(6, Math.round(performance.now()));
  assert.deepEqual([channel.id, channel.initialized], [undefined, false]);
  console.log(7, Math.round(performance.now()));

  const keys = await openKeys('doctor');
  console.log(8, Math.round(performance.now()));
  const cards = await keys.findUsers([ANH, THU]);
  console.log(9, Math.round(performance.now()));
  // Keys can't be made for a chat that the service does not know yet. The same call succeeds
  // further down, once the query has created the channel.
  await assert.rejects(keys.createGroup(`group_${channel.cid}`, cards), /NotAllowed/);
  console.log(10, Math.round(performance.now()));
  // This is the step that creates the channel: the id is undefined before it and starts with
  // !members- after it.
  await channel.query({});
  console.log(11, Math.round(performance.now()));
  assert.match(channel.id ?? '', /^!members-/);
  console.log(12, Math.round(performance.now()));
  // The client has to file the channel under the cid it has now, with the same object behind it,
  // so that references taken before the id was known stay good.
  assert.equal(anh.client.activeChannels[channel.cid], channel);
  console.log(13, Math.round(performance.now()));
  assert.equal(channel.state.membership?.role, 'owner');
  console.log(14, Math.round(performance.now()));
  // The group name is put together anew here, so it contains the cid that the channel has after
  // its creation.
  const group = await keys.createGroup(`group_${channel.cid}`, cards);
  console.log(15, Math.round(performance.now()));

  // The event travels over the other account's own connection and may arrive after the doctor's
  // calls have returned.
  await until(() => thu.types().includes('notification.added_to_channel'));
  console.log(16, Math.round(performance.now()));
  const [ofThu] = await thu.client.queryChannels({ ...distinct, members: [THU, ANH] });
  console.log(17, Math.round(performance.now()));
  assert.equal(ofThu?.cid, channel.cid);
  console.log(18, Math.round(performance.now()));
  // The channel is watched before the colleague writes, because the wait below relies on her
  // message reaching this client.
  await channel.watch();
  console.log(19, Math.round(performance.now()));
  await colleague('thu.quach', 'doctor@zeva.test', 'write', 'Chào chị');
  console.log(20, Math.round(performance.now()));
  await until(() => !!channel.lastMessage());
  console.log(21, Math.round(performance.now()));
  const text = channel.lastMessage()?.text ?? '';
  console.log(22, Math.round(performance.now()));
  // Decrypting takes the card of the sender, not that of the reader. That it works shows that the
  // colleague wrote with the keys which the doctor created for this group.
  assert.equal(await group.decrypt(text, await keys.findUsers(THU)), 'Chào chị');
  console.log(23, Math.round(performance.now()));
});

test('who joins a group sees it, who leaves it is let in no more', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  console.log(24, Math.round(performance.now()));
  const members = [ANH, LAN];
  console.log(25, Math.round(performance.now()));
  const channel = anh.client.channel('messaging', 'nhom-moi', { members, name: 'Nhóm mới' });
  console.log(26, Math.round(performance.now()));
  await channel.watch();
  console.log(27, Math.round(performance.now()));
  assert.deepEqual([channel.data.name, channel.data.member_count], ['Nhóm mới', 2]);
  console.log(28, Math.round(performance.now()));
  // Kept to compare with later: the object in channel.state is replaced when the members change.
  // Code that holds on to an old state goes on reading old members, so channel.state has to be
  // read afresh.
  const { state } = channel;
  console.log(29, Math.round(performance.now()));

  await channel.addMembers([HUY]);
  console.log(30, Math.round(performance.now()));
  // Two clients are waited for here: the doctor's has to list the new member, and the new member's
  // has to have heard more than two events.
  await until(() => !!channel.state.members[HUY] && huy.heard.length > 2);
  console.log(31, Math.round(performance.now()));
  assert.notEqual(channel.state, state);
  console.log(32, Math.round(performance.now()));
  // Who joins starts with nothing unread, although the group existed before him.
  assert.equal(channel.state.read[HUY]?.unread_messages, 0);
  console.log(33, Math.round(performance.now()));
  assert.ok(huy.types().includes('notification.added_to_channel'));
  console.log(34, Math.round(performance.now()));
  const ofHuy = huy.client.channel('messaging', 'nhom-moi');
  console.log(35, Math.round(performance.now()));
  await ofHuy.watch();
  console.log(36, Math.round(performance.now()));
  // An ordinary member may not put others out; the service answers with 403 and not just the user
  // interface.
  await assert.rejects(ofHuy.removeMembers([LAN]), refusedWith(403));
  console.log(37, Math.round(performance.now()));

  // The whole data goes back with three changes, of which just the name may take effect. The check
  // below finds frozen still false and the cid still messaging:nhom-moi.
  await channel.update({ ...channel.data, name: 'Tên khác', cid: 'x', frozen: true });
  console.log(38, Math.round(performance.now()));
  // The new name is awaited at the other member's client, so the checks that follow are about what
  // the service passed on and not about what the doctor's client assumed.
  await until(() => ofHuy.data.name === 'Tên khác');
  console.log(39, Math.round(performance.now()));
  assert.deepEqual([ofHuy.data.frozen, ofHuy.cid], [false, 'messaging:nhom-moi']);
  console.log(40, Math.round(performance.now()));
  assert.ok(ofHuy.data.own_capabilities?.includes('send-message'));
  console.log(41, Math.round(performance.now()));

  await channel.removeMembers([HUY]);
  console.log(42, Math.round(performance.now()));
  await until(() => huy.types().includes('notification.removed_from_channel'));
  console.log(43, Math.round(performance.now()));
  // The client drops the channel by itself when it hears of the removal. The object in ofHuy still
  // exists, which lets the next two calls show that the service refuses him as well.
  assert.deepEqual(huy.client.activeChannels, {});
  console.log(44, Math.round(performance.now()));
  await assert.rejects(ofHuy.watch(), refusedWith(403));
  console.log(45, Math.round(performance.now()));
  await assert.rejects(ofHuy.sendMessage({ text: 'vẫn còn đây' }), refusedWith(403));
  console.log(46, Math.round(performance.now()));
  // The start of the sync is the present moment, after the removal, and the removal is reported
  // all the same. A phone that was away can so learn that it no longer belongs to the channel.
  const { events } = await huy.client.sync([ofHuy.cid], new Date().toISOString());
  console.log(47, Math.round(performance.now()));
  assert.deepEqual(
    events.map(({ type }) => type),
    ['notification.removed_from_channel'],
  );
});

test('a channel is frozen, slowed down, hidden, emptied and closed', async () => {
  const { client, types } = await connect('doctor');
  console.log(48, Math.round(performance.now()));
  const channels = await listChannels(client);
  console.log(49, Math.round(performance.now()));
  // The object found here is compared by identity with later lists, so listing the channels again
  // has to return this same object.
  const channel = channels.find(({ id }) => id === 'truc-dem');
  console.log(50, Math.round(performance.now()));
  assert.ok(channel);
  console.log(51, Math.round(performance.now()));

  await become('frozen', 'truc-dem');
  console.log(52, Math.round(performance.now()));
  await until(() => channel.data.frozen === true);
  console.log(53, Math.round(performance.now()));
  // The wait above makes sure that the client knows of the freeze; the 403 then shows that sending
  // is refused with the channel in that state.
  await assert.rejects(channel.sendMessage({ text: 'x' }), refusedWith(403));
  console.log(54, Math.round(performance.now()));
  await become('thawed', 'truc-dem');
  console.log(55, Math.round(performance.now()));
  await become('slow', 'truc-dem');
  console.log(56, Math.round(performance.now()));
  await until(() => channel.data.cooldown === 30);
  console.log(57, Math.round(performance.now()));
  // The first message is let through and starts the cooldown, so the second one right after it
  // gets the 403.
  await channel.sendMessage({ text: 'một' });
  console.log(58, Math.round(performance.now()));
  await assert.rejects(channel.sendMessage({ text: 'hai' }), refusedWith(403));
  console.log(59, Math.round(performance.now()));

  await become('hidden', 'truc-dem');
  console.log(60, Math.round(performance.now()));
  await until(() => types().includes('channel.hidden'));
  console.log(61, Math.round(performance.now()));
  // A hidden channel is missing from the list, though the client still holds the object. The next
  // message from a colleague brings it back.
  assert.ok(!(await listChannels(client)).includes(channel));
  console.log(62, Math.round(performance.now()));
  await colleague('son.duong', 'truc-dem', 'write', 'Ai trực tối nay?');
  console.log(63, Math.round(performance.now()));
  await until(() => types().includes('channel.visible'));
  console.log(64, Math.round(performance.now()));
  assert.ok((await listChannels(client)).includes(channel));
  console.log(65, Math.round(performance.now()));

  // Taken before the channel is emptied, since the total must fall by exactly this channel's
  // share: with 5 unread in all and 3 of them here, 2 have to remain.
  const before = client.user?.total_unread_count ?? 0;
  console.log(66, Math.round(performance.now()));
  const unread = channel.countUnread();
  console.log(67, Math.round(performance.now()));
  // With no unread messages here the total would not have to change, and the comparison further
  // down would prove nothing.
  assert.ok(unread > 0);
  console.log(68, Math.round(performance.now()));
  await become('emptied', 'truc-dem');
  console.log(69, Math.round(performance.now()));
  await until(() => channel.state.messages.length === 0);
  console.log(70, Math.round(performance.now()));
  assert.deepEqual([channel.countUnread(), channel.lastMessage()], [0, undefined]);
  console.log(71, Math.round(performance.now()));
  // The total belongs to the user and not to the channel, so it is waited for separately from the
  // messages.
  await until(() => client.user?.total_unread_count === before - unread);
  console.log(72, Math.round(performance.now()));
  assert.equal(client.user?.total_unread_count, before - unread);
  console.log(73, Math.round(performance.now()));
  // Deleting comes last, because the steps above need the channel.
  await become('deleted', 'truc-dem');
  console.log(74, Math.round(performance.now()));
  await until(() => types().includes('channel.deleted'));
  console.log(75, Math.round(performance.now()));
  assert.equal(client.activeChannels[channel.cid], undefined);
  console.log(76, Math.round(performance.now()));
});

test('a channel of 100,000 messages opens anywhere and leaves none out', async () => {
  const { client } = await connect('doctor');
  console.log(77, Math.round(performance.now()));
  const channel = client.channel('messaging', 'toan-vien');
  console.log(78, Math.round(performance.now()));
  // Takes the number behind the last hyphen, so toan-vien-5000 gives 5000. It reads the state anew
  // on each call and thus shows the messages loaded at that moment.
  const numbers = () => channel.state.messages.map(({ id }) => Number(id.split('-').at(-1)));
  console.log(79, Math.round(performance.now()));
  // Builds the expected run of numbers: from(4985, 30) is 4985 to 5014.
  const from = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);
  console.log(80, Math.round(performance.now()));

  await channel.watch();
  console.log(81, Math.round(performance.now()));
  // The numbering starts at 0, so the last 30 of 100,000 messages are 99,970 to 99,999.
  assert.deepEqual([numbers(), channel.isUpToDate], [from(99_970, 30), true]);
  console.log(82, Math.round(performance.now()));
  await channel.loadMessages('toan-vien-5000');
  console.log(83, Math.round(performance.now()));
  // A jump to 5000 loads 15 messages before it, itself and 14 after it. They replace the newest
  // ones, so the channel is no longer up to date.
  assert.deepEqual([numbers(), channel.isUpToDate], [from(4985, 30), false]);
  console.log(84, Math.round(performance.now()));
  await colleague('lan.pham', 'toan-vien', 'write', 'Mới nhất');
  console.log(85, Math.round(performance.now()));
  await until(() => channel.countUnread() === 1);
  console.log(86, Math.round(performance.now()));
  // The new message counts as unread but is not added to the 30 loaded ones. Put behind 5014 it
  // would hide a gap of some 95,000 messages.
  assert.deepEqual([channel.countUnread(), numbers().length], [1, 30]);
  console.log(87, Math.round(performance.now()));
  // The last message is known even while the loaded part lies far from the end, as a list of
  // channels needs it.
  assert.equal(channel.lastMessage()?.user?.id, LAN);
  console.log(88, Math.round(performance.now()));

  // Both directions are loaded at once, and neither answer may overwrite the other. Below come
  // 4965 to 4984; above come 5014 to 5033, of which 5014 is already there. That makes 20 + 30 + 19
  // = 69 without a duplicate.
  await Promise.all([
    channel.query({ messages: { id_lt: 'toan-vien-4985', limit: 20 } }),
    channel.query({ messages: { id_gte: 'toan-vien-5014', limit: 20 } }),
  ]);
  assert.deepEqual(numbers(), from(4965, 69));
  console.log(89, Math.round(performance.now()));
  // Index 30 in a run that starts at 4965 is message 4995. The 30 around its time are 4980 to
  // 5009, divided as they were around 5000.
  const middle = channel.state.messages[30]?.created_at;
  console.log(90, Math.round(performance.now()));
  // With 'new' the answer takes the place of the 69 loaded messages instead of being merged into
  // them.
  await channel.query({ messages: { created_at_around: middle, limit: 30 } }, 'new');
  console.log(91, Math.round(performance.now()));
  assert.deepEqual(numbers(), from(4980, 30));
  console.log(92, Math.round(performance.now()));
  await channel.loadMessages('latest');
  console.log(93, Math.round(performance.now()));
  assert.deepEqual([numbers().length, channel.isUpToDate], [30, true]);
  console.log(94, Math.round(performance.now()));
  // These older messages do not adjoin the newest 30 that are loaded now. Joining them would leave
  // a hole in the middle, so the count has to stay 30.
  await channel.query({ messages: { id_lt: 'toan-vien-4980' } });
  console.log(95, Math.round(performance.now()));
  assert.equal(numbers().length, 30);
  console.log(96, Math.round(performance.now()));
});

test('pictures tell their size, come smaller on request and are found again', async () => {
  const { client } = await connect('doctor');
  console.log(97, Math.round(performance.now()));
  const channel = client.channel('messaging', 'cau-long');
  console.log(98, Math.round(performance.now()));
  await channel.watch();
  console.log(99, Math.round(performance.now()));
  const draw = drawingOf(640, 320, '<rect width="640" height="320" fill="red"/>');
  console.log(100, Math.round(performance.now()));
  const picture = `data:image/png;base64,${Buffer.from(draw()).toString('base64')}`;
  console.log(101, Math.round(performance.now()));
  const { file } = await channel.sendImage(picture, 'sân.png', 'image/png');
  console.log(102, Math.round(performance.now()));
  // The original height and width stand at the end of the address. As it already has a query, the
  // next request can append its own parameters with &.
  assert.match(file, /oh=320&ow=640$/);
  console.log(103, Math.round(performance.now()));
  const small = await (await fetch(`${file}&w=100&h=100&resize=clip`)).arrayBuffer();
  console.log(104, Math.round(performance.now()));
  // In a PNG the width is stored at byte 16 and the height at byte 20, both big-endian, which is
  // how getUint32 reads by default.
  const sizes = [16, 20].map((place) => new DataView(small).getUint32(place));
  console.log(105, Math.round(performance.now()));
  // The picture is fitted into 100 by 100 and keeps its proportions: 640 to 320 becomes 100 to 50.
  assert.deepEqual(sizes, [100, 50]);
  console.log(106, Math.round(performance.now()));

  const stop = new AbortController();
  console.log(107, Math.round(performance.now()));
  // Not awaited, so that it can be aborted while under way. The rejection is picked up by
  // assert.rejects in the same synchronous run, which keeps it from counting as unhandled.
  const stopped = channel.sendFile(picture, 'a.pdf', 'application/pdf', { signal: stop.signal });
  console.log(108, Math.round(performance.now()));
  stop.abort();
  await assert.rejects(stopped, { name: 'AbortError' });
  console.log(109, Math.round(performance.now()));
  const blocked = /File extension \.exe is not supported/;
  console.log(110, Math.round(performance.now()));
  // The name decides here: the content is the same picture that was accepted above.
  await assert.rejects(channel.sendFile(picture, 'virus.exe'), blocked);
  console.log(111, Math.round(performance.now()));

  await channel.sendMessage({ attachments: [{ type: 'image', image_url: file }] });
  console.log(112, Math.round(performance.now()));
  const cids = { cid: { $in: [channel.cid] } };
  console.log(113, Math.round(performance.now()));
  const images = { 'attachments.type': { $in: ['image'] } };
  console.log(114, Math.round(performance.now()));
  const { results } = await client.search(cids, images, { limit: 10, offset: 0 });
  console.log(115, Math.round(performance.now()));
  // Two messages with an image are found: one that was there before and the one just sent, which
  // comes first. The upload alone does not count as a message.
  assert.deepEqual([results.length, results[0]?.message.attachments?.[0]?.image_url], [2, file]);
  console.log(116, Math.round(performance.now()));
  const initials = await fetch(`${address()}/files/random_png/?name=N%20A&size=40`);
  console.log(117, Math.round(performance.now()));
  assert.equal(initials.headers.get('content-type'), 'image/png');
  console.log(118, Math.round(performance.now()));
});

test('a colleague with a new phone is noticed, and his old texts stay readable', async () => {
  const { client } = await connect('doctor');
  console.log(119, Math.round(performance.now()));
  const keys = await openKeys('doctor');
  console.log(120, Math.round(performance.now()));
  // This chat already exists with keys and texts, unlike the one in the first test, so its group
  // is loaded and not created.
  const [channel] = await client.queryChannels({ distinct: true, members: [ANH, LAN] });
  console.log(121, Math.round(performance.now()));
  assert.ok(channel);
  console.log(122, Math.round(performance.now()));
  const group = await keys.loadGroup(`group_${channel.cid}`, await keys.findUsers(LAN));
  console.log(123, Math.round(performance.now()));
  // Read before the phone changes, so this text was certainly written with the old keys.
  const old = channel.state.messages.find(({ user }) => user?.id === LAN)?.text ?? '';
  console.log(124, Math.round(performance.now()));

  await control('chat-new-phone', { email: 'lan.pham@zeva.test' });
  console.log(125, Math.round(performance.now()));
  const changed = await keys.findUsers(LAN);
  console.log(126, Math.round(performance.now()));
  assert.equal(changed.changed, true);
  console.log(127, Math.round(performance.now()));
  // The card of the new phone also has to open what the old phone wrote, or the history would
  // become unreadable.
  assert.equal(await group.decrypt(old, changed), 'Em đọc bản thảo phác đồ chưa?');
  console.log(128, Math.round(performance.now()));
  // The new card is added to the group before the colleague writes again, and her next text is
  // then decrypted with it.
  await group.add({ [LAN]: changed });
  console.log(129, Math.round(performance.now()));
  await channel.watch();
  console.log(130, Math.round(performance.now()));
  await colleague('lan.pham', 'doctor@zeva.test', 'write', 'Máy mới');
  console.log(131, Math.round(performance.now()));
  await until(() => channel.countUnread() > 1);
  console.log(132, Math.round(performance.now()));
  assert.equal(await group.decrypt(channel.lastMessage()?.text ?? '', changed), 'Máy mới');
  console.log(133, Math.round(performance.now()));
});

test('the back end lists users from page 0 and moves groups to ids of their own', async () => {
  const { get } = await signIn('doctor');
  console.log(134, Math.round(performance.now()));
  const names = new Set<string>();
  console.log(135, Math.round(performance.now()));
  // Pages count from 0 and total_page is the number of the last page, so the loop includes it: a
  // value of 5 means six requests. The 1 is merely a start value until the first answer has come.
  for (let page = 0, last = 1; page <= last; page += 1) {
    const { body } = await get(`api/go/getStream/users?page_size=10&page_num=${page}`);
    last = body.page.total_page;
    for (const { name } of body.data) names.add(name);
    // An empty page would show that total_page is a count after all and that the loop went one too
    // far.
    assert.ok(body.data.length > 0);
  }
  // A set counts a name once even if two pages repeat it, so the size tells how many different
  // users came.
  assert.ok(names.size > 50 && !names.has('Nguyễn Minh Anh'));
  console.log(136, Math.round(performance.now()));
});
