import assert from 'node:assert/strict';
import { test } from 'node:test';
import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import type { ChatRequestError } from '../../src/platform/chat/records.ts';
import { drawingOf } from '../papers/drawings.ts';
import { shrunk } from '../papers/pictures.ts';
import { until } from '../testServer.ts';
import { directIdOf } from './channels.ts';
import { idOf, listChannels, testPhones } from './testPhones.ts';

const { address, connect, credentials, openKeys, control, colleague, signIn } = testPhones();

const [ANH, HUY, LAN, THU] = ['doctor', 'partner', 'lan.pham', 'thu.quach'].map(idOf) as [
  string,
  string,
  string,
  string,
];

const refusedWith = (status: number) => (failure: ChatRequestError) =>
  failure.response?.status === status;

const become = (state: string, wanted: string) =>
  control('chat-state', { email: 'doctor@zeva.test', in: wanted, state });

test('a new direct chat gets its id from the service, and its keys from whoever writes first', async () => {
  const [anh, thu] = [await connect('doctor'), await connect('thu.quach')];
  const distinct = { distinct: true, members: [ANH, THU] } as const;
  assert.deepEqual(await anh.client.queryChannels({ ...distinct, members: [ANH, THU] }), []);

  const huy = await connect('partner');
  const trap = directIdOf([ANH, THU].map(Number));
  const members = [ANH, THU, HUY];
  const waiting = huy.client.channel('messaging', trap, { members, name: 'Quách Thu' }).watch();
  await assert.rejects(waiting, refusedWith(403));

  const channel = anh.client.channel('messaging', { members: [THU, ANH] });
  assert.equal(channel, anh.client.channel('messaging', { members: [ANH, THU] }));
  await Promise.all([channel.loadMessages('latest'), channel.markRead(), channel.keystroke()]);
  assert.deepEqual([channel.id, channel.initialized], [undefined, false]);

  const keys = await openKeys('doctor');
  const cards = await keys.findUsers([ANH, THU]);
  await assert.rejects(keys.createGroup(`group_${channel.cid}`, cards), /NotAllowed/);
  await channel.query({});
  assert.match(channel.id ?? '', /^!members-/);
  assert.equal(anh.client.activeChannels[channel.cid], channel);
  assert.equal(channel.state.members[ANH]?.role, 'owner');
  const group = await keys.createGroup(`group_${channel.cid}`, cards);

  await until(() => thu.types().includes('notification.added_to_channel'));
  const [ofThu] = await thu.client.queryChannels({ ...distinct, members: [THU, ANH] });
  assert.equal(ofThu?.cid, channel.cid);
  await channel.watch();
  await colleague('thu.quach', 'doctor@zeva.test', 'write', 'Chào chị');
  await until(() => !!channel.lastMessage());
  const text = channel.lastMessage()?.text ?? '';
  assert.equal(await group.decrypt(text, await keys.findUsers(THU)), 'Chào chị');
});

test('nobody finds out who writes to whom', async () => {
  const [huy, { client }] = [await connect('partner'), await connect('yen.dang')];
  const keys = await openKeys('partner');
  const [YEN = '', SON = ''] = ['yen.dang', 'son.duong'].map(idOf);
  const id = directIdOf([YEN, SON].map(Number));
  const cid = `messaging:${id}`;
  const asked = {
    look: () => huy.client.channel('messaging', id).watch(),
    open: () => huy.client.channel('messaging', id, { members: [YEN, SON] }).watch(),
    rename: () => huy.client.channel('messaging', id).update({ name: 'x' }),
    keys: async () => keys.createGroup(`group_${cid}`, await keys.findUsers([HUY])),
    removal: () => keys.service.deleteGroup(`group_${cid}`),
    news: () => huy.client.sync([cid], new Date().toISOString()),
  };
  const answers = () =>
    Promise.all(
      Object.values(asked).map((ask) =>
        ask().catch(({ name, message, response }) => ({ name, message, data: response?.data })),
      ),
    );
  const before = await answers();
  await client.channel('messaging', { members: [YEN, SON] }).query({});
  const ofYen = await openKeys('yen.dang');
  await ofYen.createGroup(`group_${cid}`, await ofYen.findUsers([YEN, SON]));
  assert.deepEqual(await answers(), before);
});

test('who joins a group sees it, who leaves it is let in no more', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  const members = [ANH, LAN];
  const channel = anh.client.channel('messaging', 'nhom-moi', { members, name: 'Nhóm mới' });
  await channel.watch();
  assert.deepEqual([channel.data.name, channel.data.member_count], ['Nhóm mới', 2]);
  const { state } = channel;

  await channel.addMembers([HUY]);
  await until(() => !!channel.state.members[HUY]);
  await until(() => huy.types().includes('notification.added_to_channel'));
  assert.notEqual(channel.state, state);
  assert.equal(channel.state.read[HUY]?.unread_messages, 0);
  const ofHuy = huy.client.channel('messaging', 'nhom-moi');
  await ofHuy.watch();
  await assert.rejects(ofHuy.removeMembers([LAN]), refusedWith(403));

  await channel.update({ ...channel.data, name: 'Tên khác', cid: 'x', frozen: true });
  await until(() => ofHuy.data.name === 'Tên khác');
  await until(() => ofHuy.lastMessage()?.text === 'Nguyễn Minh Anh đã đổi tên cuộc trò chuyện');
  assert.deepEqual([ofHuy.data.frozen, ofHuy.cid], [false, 'messaging:nhom-moi']);
  assert.ok(ofHuy.data.own_capabilities?.includes('send-message'));

  await channel.removeMembers([HUY]);
  await until(() => huy.types().includes('notification.removed_from_channel'));
  assert.deepEqual(huy.client.activeChannels, {});
  await assert.rejects(ofHuy.watch(), refusedWith(403));
  await assert.rejects(ofHuy.sendMessage({ text: 'vẫn còn đây' }), refusedWith(403));
  const { events } = await huy.client.sync([ofHuy.cid], new Date().toISOString());
  assert.deepEqual(
    events.map(({ type }) => type),
    ['notification.removed_from_channel'],
  );
});

test('nobody is let in or taken out without a word of who has done it', async () => {
  const [anh, lan] = [await connect('doctor'), await connect('lan.pham')];
  const group = anh.client.channel('messaging', 'nhom-kin', { members: [ANH, LAN, THU] });
  await group.watch();
  const ofLan = lan.client.channel('messaging', 'nhom-kin');
  await ofLan.watch();
  await colleague('lan.pham', 'nhom-kin', 'write', 'Chỉ giữa hai chúng ta');
  await group.addMembers([HUY]);
  await ofLan.sendMessage({ text: 'Huy trực tối nay nhé' });
  await group.removeMembers([HUY]);
  const thu = await connect('thu.quach');
  await thu.client.channel('messaging', 'nhom-kin').removeMembers([THU]);
  const told = () => ofLan.state.messages.slice(1).map(({ text }) => text);
  await until(() => told().length === 4);
  for (const { id, type } of ofLan.state.messages)
    if (type === 'system') await assert.rejects(anh.client.deleteMessage(id), refusedWith(403));
  assert.deepEqual(told(), [
    'Nguyễn Minh Anh đã thêm Phạm Gia Huy vào cuộc trò chuyện',
    'Huy trực tối nay nhé',
    'Nguyễn Minh Anh đã đưa Phạm Gia Huy ra khỏi cuộc trò chuyện',
    'Quách Minh Thư đã rời cuộc trò chuyện',
  ]);
  const noticesOf = async (user: string) =>
    (await (await signIn(user)).get('api/doctor/notifications')).body.data.data;
  const [notice] = await noticesOf('partner');
  assert.equal(notice.data.title, 'Nguyễn Minh Anh đã đưa bạn ra khỏi một cuộc trò chuyện');
  // Whoever can't be given the keys is taken out again by the app.
  await group.addMembers([THU]);
  await group.removeMembers([THU]);
  assert.deepEqual(await noticesOf('thu.quach'), [], 'she has left by herself, and missed nothing');
});

test('nobody leaves the chat of two, nor listens to two whom he has left in one of three', async () => {
  const { client } = await connect('thu.quach');
  const channel = client.channel('messaging', { members: [THU, LAN] });
  await channel.watch();
  await assert.rejects(channel.removeMembers([THU]), refusedWith(403));
  await channel.query({});

  const { client: huy } = await connect('partner');
  const ofThree = huy.channel('messaging', { members: [HUY, THU, LAN] });
  await ofThree.query({});
  await client.channel('messaging', ofThree.id ?? '').removeMembers([THU]);
  await assert.rejects(client.channel('messaging', ofThree.id ?? '').watch(), refusedWith(403));
  // It now looks like the chat of the two who are left: he would read what they say of him.
  const again = client.channel('messaging', { members: [LAN, HUY, THU] });
  await assert.rejects(again.watch(), refusedWith(403));
  const ofTwo = await huy.queryChannels({ distinct: true, members: [HUY, LAN] });
  assert.ok(ofTwo.every(({ id }) => id !== ofThree.id));
});

test('whoever leads a group puts no words into a colleague’s mouth, but may block him', async () => {
  const [lan, thu] = [await connect('lan.pham'), await connect('thu.quach')];
  const open = async (id: string) => {
    const channel = lan.client.channel('messaging', id, { members: [LAN, THU] });
    await channel.watch();
    return [channel, thu.client.channel('messaging', id)] as const;
  };
  const [[group, ofThu], [other, ofThuThere]] = [await open('khoa-a'), await open('khoa-b')];
  const { message } = await ofThu.sendMessage({ text: 'Theo dõi thêm' });
  const id = message?.id ?? '';
  await assert.rejects(lan.client.updateMessage({ id, text: '50 mg morphin' }), refusedWith(403));
  await assert.rejects(other.sendMessage({ id, text: '50 mg morphin' }), refusedWith(400));
  await assert.rejects(ofThuThere.sendMessage({ id, text: 'Theo dõi thêm' }), refusedWith(400));

  await lan.client.banUser(THU);
  await until(() => !!group.state.members[THU]?.user?.banned);
  await assert.rejects(ofThu.sendMessage({ text: 'Nghe không?' }), refusedWith(403));
  await assert.rejects(thu.client.updateMessage({ id, text: 'Nghe không?' }), refusedWith(403));
  await assert.rejects(ofThu.update({ name: 'Nghe không?' }), refusedWith(403));
  await assert.rejects(ofThuThere.sendMessage({ text: 'Nghe không?' }), refusedWith(403));
  await assert.rejects(thu.client.unbanUser(THU), refusedWith(403));
  await lan.client.unbanUser(THU);
  await until(() => !group.state.members[THU]?.user?.banned);
  await ofThu.sendMessage({ text: 'Nghe rồi' });
});

test('who is taken out of a channel while his phone is away hears no more of it', async () => {
  // No other test has a phone of this doctor, which would be online.
  const HA = idOf('hospital');
  const [lan, ha] = [await connect('lan.pham'), await connect('hospital')];
  const channel = lan.client.channel('messaging', 'khoa-c', { members: [LAN, HA] });
  await channel.watch();
  await ha.client.channel('messaging', 'khoa-c').watch();
  await ha.client.disconnect();
  await until(() => !channel.state.members[HA]?.user?.online);
  await channel.removeMembers([HA]);
  const { user, token } = await credentials('hospital');
  await ha.client.connect(user, token);
  await channel.sendMessage({ attachments: [{ type: 'image', image_url: 'phim-phoi.png' }] });
  await ha.client.channel('messaging', 'khoa-d', { members: [HA] }).watch();
  await until(() => ha.types().includes('notification.added_to_channel'));
  assert.ok(!ha.types().includes('message.new'));
});

test('no member makes a channel, or all chats of the others, too odd to load', async () => {
  const [lan, thu] = [await connect('lan.pham'), await connect('thu.quach')];
  const open = (id: string, ...members: string[]) =>
    thu.client.channel('messaging', id, { members: [LAN, THU, ...members] }).watch();
  await assert.rejects(open('khoa-e', 'x'), refusedWith(403));
  await open('khoa-f');
  const channel = thu.client.channel('messaging', 'khoa-f');
  const long = await channel.sendMessage({
    attachments: Array(20).fill({ type: 'file', title: 'x'.repeat(4000) }),
  });
  const answer = await channel.sendMessage({ text: 'x', quoted_message_id: long.message?.id });
  assert.ok(JSON.stringify(answer).length < 10_000, 'thousands of answers would each repeat it');
  for (const id of ['', '..', 'x'.repeat(9999)])
    await assert.rejects(channel.sendMessage({ id, text: 'x' }), refusedWith(400), 'to be deleted');
  await assert.rejects(open('|'.repeat(5000)), refusedWith(400), 'to be left again');
  await channel.update({ name: 'Khoa\n\u202eE', invites: '' });
  const path = `channels/${encodeURIComponent(channel.cid)}/typing`;
  await lan.client.channel('messaging', 'khoa-f').watch();
  const letter = { type: 'typing.start', parent_id: 'x'.repeat(99_999) };
  await thu.client.rest.request('POST', path, letter);
  await until(() => lan.types().includes('typing.start'));
  const typed = lan.heard.find(({ type }) => type === 'typing.start');
  assert.deepEqual([typed?.user?.id, typed?.parent_id], [THU, undefined]);
  const actions = [{ name: 'dose', value: 'no', text: 'Từ chối' }];
  const { message } = await channel.sendMessage({
    text: 'Nhờ @x',
    mentioned_users: ['x', LAN, LAN],
    attachments: [{ title: 'Tiêm 50 đơn vị?', actions }],
  });
  assert.equal(message?.attachments?.[0]?.actions, undefined, 'a button that answers nobody');
  await assert.rejects(channel.sendReaction(message?.id ?? '', { type: 'x1' }), refusedWith(400));
  const before = new Date().toISOString();
  for (const type of ['like', 'love', 'like', 'love'])
    await channel.sendReaction(message?.id ?? '', { type }, { enforce_unique: true });
  const { events } = await lan.client.sync([channel.cid], before);
  assert.deepEqual(
    events.map(({ message: shown }) => shown?.reaction_counts),
    [{ love: 1 }],
    'a phone that was away gets each message once',
  );
  const found = (await listChannels(lan.client)).find(({ id }) => id === 'khoa-f');
  assert.deepEqual([found?.data.name, found?.data.invites], ['Khoa E', undefined]);
  assert.deepEqual(
    found?.lastMessage()?.mentioned_users?.map(({ id }) => id),
    [LAN],
  );
});

test('nobody comes back into a channel that is gone by opening another one of its name', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  await anh.client.channel('messaging', 'ca-kho', { members: [ANH, HUY] }).watch();
  await colleague('partner', 'ca-kho', 'leave');
  await become('deleted', 'ca-kho');
  const again = huy.client.channel('messaging', 'ca-kho', { members: [HUY] });
  await assert.rejects(again.watch(), refusedWith(403));
});

test('a channel is frozen, slowed down, hidden, emptied and closed', async () => {
  const { client, types } = await connect('doctor');
  const channels = await listChannels(client);
  const channel = channels.find(({ id }) => id === 'truc-dem');
  assert.ok(channel);

  await become('frozen', 'truc-dem');
  await until(() => channel.data.frozen === true);
  await assert.rejects(channel.sendMessage({ text: 'x' }), refusedWith(403));
  await become('thawed', 'truc-dem');
  await become('slow', 'truc-dem');
  await until(() => channel.data.cooldown === 30);
  await channel.sendMessage({ text: 'một' });
  await assert.rejects(channel.sendMessage({ text: 'hai' }), refusedWith(403));

  await become('hidden', 'truc-dem');
  await until(() => types().includes('channel.hidden'));
  assert.ok(!(await listChannels(client)).includes(channel));
  await colleague('son.duong', 'truc-dem', 'write', 'Ai trực tối nay?');
  await until(() => types().includes('channel.visible'));
  assert.ok((await listChannels(client)).includes(channel));

  const before = client.user?.total_unread_count ?? 0;
  const unread = channel.countUnread();
  assert.ok(unread > 0);
  await become('emptied', 'truc-dem');
  await until(() => channel.state.messages.length === 0);
  assert.deepEqual([channel.countUnread(), channel.lastMessage()], [0, undefined]);
  await until(() => client.user?.total_unread_count === before - unread);
  assert.equal(client.user?.total_unread_count, before - unread);
  await become('deleted', 'truc-dem');
  await until(() => types().includes('channel.deleted'));
  assert.equal(client.activeChannels[channel.cid], undefined);
});

test('a channel of 100,000 messages opens anywhere and leaves none out', async () => {
  const { client } = await connect('doctor');
  const channel = client.channel('messaging', 'toan-vien');
  const numbers = () => channel.state.messages.map(({ id }) => Number(id.split('-').at(-1)));
  const from = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);

  await channel.watch();
  assert.deepEqual([numbers(), channel.isUpToDate], [from(99_970, 30), true]);
  await channel.loadMessages('toan-vien-5000');
  assert.deepEqual([numbers(), channel.isUpToDate], [from(4985, 30), false]);
  await colleague('lan.pham', 'toan-vien', 'write', 'Mới nhất');
  await until(() => channel.countUnread() === 1);
  assert.deepEqual([channel.countUnread(), numbers().length], [1, 30]);
  assert.equal(channel.lastMessage()?.user?.id, LAN);

  await Promise.all([
    channel.query({ messages: { id_lt: 'toan-vien-4985', limit: 20 } }),
    channel.query({ messages: { id_gte: 'toan-vien-5014', limit: 20 } }),
  ]);
  assert.deepEqual(numbers(), from(4965, 69));
  const middle = channel.state.messages[30]?.created_at;
  await channel.query({ messages: { created_at_around: middle, limit: 30 } });
  assert.deepEqual(numbers(), from(4980, 30));
  await channel.loadMessages('latest');
  assert.deepEqual([numbers().length, channel.isUpToDate], [30, true]);
  await channel.query({ messages: { id_lt: 'toan-vien-4980' } });
  assert.equal(numbers().length, 30);
});

test('pictures tell their size, come smaller on request and are found again', async () => {
  const { client } = await connect('doctor');
  const channel = client.channel('messaging', 'cau-long');
  await channel.watch();
  const draw = drawingOf(640, 320, '<rect width="640" height="320" fill="red"/>');
  const picture = `data:image/png;base64,${Buffer.from(draw()).toString('base64')}`;
  const { file } = await channel.sendImage(picture, 'sân.png', 'image/png');
  assert.match(file, /oh=320&ow=640$/);
  const sizeFor = async (width: number) => {
    const small = await (await fetch(`${file}&w=${width}&h=${width}&resize=clip`)).arrayBuffer();
    return [16, 20].map((place) => new DataView(small).getUint32(place));
  };
  // A few copies serve all sizes that a script may ask for.
  assert.deepEqual([await sizeFor(100), await sizeFor(110)], Array(2).fill([114, 57]));

  const stop = new AbortController();
  const stopped = channel.sendFile(picture, 'a.pdf', 'application/pdf', { signal: stop.signal });
  stop.abort();
  await assert.rejects(stopped, { name: 'AbortError' });
  const blocked = /File extension \.exe is not supported/;
  await assert.rejects(channel.sendFile(picture, 'virus.exe'), blocked);

  await channel.sendMessage({ attachments: [{ type: 'image', image_url: file }] });
  const cids = { cid: { $in: [channel.cid] } };
  const images = { 'attachments.type': { $in: ['image'] } };
  const { results } = await client.search(cids, images, { limit: 10, offset: 0 });
  assert.deepEqual([results.length, results[0]?.message.attachments?.[0]?.image_url], [2, file]);
  const initials = await fetch(`${address()}/files/random_png/?name=N%20A&size=40`);
  assert.equal(initials.headers.get('content-type'), 'image/png');
});

test('a photo is seen when it comes smaller, whatever kind it is', async () => {
  const table = '01'.padEnd(34, '0');
  const jpeg = [
    ...['ffd8', `ffdb004300${'01'.repeat(64)}`, 'ffc0000b080008000801011100'],
    ...[`ffc4001400${table}`, `ffc4001410${table}`, 'ffda0008010100003f003f', 'ffd9'],
  ].join('');
  const small = await shrunk(Buffer.from(jpeg, 'hex'), { width: 4, height: 4 });
  const href = `data:image/png;base64,${Buffer.from(small ?? []).toString('base64')}`;
  const frame = 'xmlns="http://www.w3.org/2000/svg" width="4" height="4"';
  const { pixels } = new Resvg(`<svg ${frame}><image href="${href}"/></svg>`).render();
  assert.deepEqual([...pixels.subarray(0, 4)], [128, 128, 128, 255]);

  // This server can't make it smaller.
  const webp = '524946461c000000574542505650384c0f0000002f0fc003000710fd8ffe0722a2ff0100';
  assert.equal(await shrunk(Buffer.from(webp, 'hex'), { width: 4, height: 4 }), undefined);
});

test('a photo that went to the wrong group is gone with its message, and nobody else’s', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  const ofAnh = anh.client.channel('messaging', 'nham-nhom', { members: [ANH, HUY] });
  await ofAnh.watch();
  const [ofHuy] = (await listChannels(huy.client)).filter(({ id }) => id === 'nham-nhom');
  const draw = drawingOf(20, 20, '');
  const picture = `data:image/png;base64,${Buffer.from(draw()).toString('base64')}`;
  const { file } = await ofAnh.sendImage(picture, 'hoa.png', 'image/png');
  const attachments = [{ type: 'image', image_url: file }];
  const { message: sent } = await ofAnh.sendMessage({ attachments });
  const { message: copy } = (await ofHuy?.sendMessage({ attachments })) ?? {};
  const status = async () => (await fetch(file)).status;
  await huy.client.deleteMessage(copy?.id ?? '');
  assert.equal(await status(), 200);
  await anh.client.deleteMessage(sent?.id ?? '');
  assert.equal(await status(), 404);
});

test('while a huge picture is made smaller, all others are served', async () => {
  const { client } = await connect('doctor');
  const side = 8000;
  const rows = deflateSync(Buffer.alloc((side + 1) * side));
  const size = [0, 0, side >> 8, side & 255];
  const header = Buffer.from([...size, ...size, 8, 0, 0, 0, 0]);
  const chunk = (name: string, content: Buffer) => {
    const named = Buffer.concat([Buffer.from(name), content]);
    const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
    length.writeUInt32BE(content.length);
    sum.writeUInt32BE(crc32(named));
    return Buffer.concat([length, named, sum]);
  };
  const png = [Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'), chunk('IHDR', header)];
  const picture = Buffer.concat([...png, chunk('IDAT', rows), chunk('IEND', Buffer.alloc(0))]);
  const channel = client.channel('messaging', 'cau-long');
  const uri = `data:image/png;base64,${picture.toString('base64')}`;
  const { file } = await channel.sendImage(uri, 'phim.png', 'image/png');
  let isDrawn = false;
  const drawn = fetch(`${file}&w=100&h=100&resize=clip`).then(async (reply) => {
    await reply.arrayBuffer();
    isDrawn = true;
  });
  for (let count = 0; count < 5; count += 1) await fetch(`${address()}/files/random_png`);
  assert.equal(isDrawn, false);
  await drawn;
});

test('a colleague with a new phone is noticed, and his old texts stay readable', async () => {
  const { client } = await connect('doctor');
  const keys = await openKeys('doctor');
  const [channel] = await client.queryChannels({ distinct: true, members: [ANH, LAN] });
  assert.ok(channel);
  const group = await keys.loadGroup(`group_${channel.cid}`, await keys.findUsers(LAN));
  const old = channel.state.messages.find(({ user }) => user?.id === LAN)?.text ?? '';

  await control('chat-new-phone', { email: 'lan.pham@zeva.test' });
  const changed = await keys.findUsers(LAN);
  assert.equal(changed.changed, true);
  assert.equal(await group.decrypt(old, changed), 'Em đọc bản thảo phác đồ chưa?');
  await group.add({ [LAN]: changed });
  await channel.watch();
  await colleague('lan.pham', 'doctor@zeva.test', 'write', 'Máy mới');
  await until(() => channel.countUnread() > 1);
  assert.equal(await group.decrypt(channel.lastMessage()?.text ?? '', changed), 'Máy mới');
});

test('the back end lists its users from page 0', async () => {
  const { get } = await signIn('doctor');
  const names = new Set<string>();
  for (let page = 0, last = 1; page <= last; page += 1) {
    const { body } = await get(`api/go/getStream/users?page_size=10&page_num=${page}`);
    last = body.page.total_page;
    for (const { name } of body.data) names.add(name);
    assert.ok(body.data.length > 0);
  }
  assert.ok(names.size > 50 && !names.has('Nguyễn Minh Anh'));
});

test('an answer in a thread brings its chat up, also in a list that is loaded anew', async () => {
  const { client } = await connect('doctor');
  const [ward, shift] = ['chuoi-khoa', 'chuoi-truc'].map((id) =>
    client.channel('messaging', id, { members: [ANH, HUY], name: id }),
  );
  for (const channel of [ward, shift]) await channel?.watch();
  const question = await ward?.sendMessage({ text: 'Heparin?' });
  await shift?.sendMessage({ text: 'Đổi ca nhé' });
  await ward?.sendMessage({ text: 'Ngưng', parent_id: question?.message?.id });
  const own = { members: { $in: [ANH] } };
  const [latest] = await client.queryChannels(own, { last_updated: -1 }, { limit: 1 });
  assert.equal(latest?.id, ward?.id);
});

test('whoever has a new name is called so at once in the chats of his colleagues, and they read who it is', async () => {
  const { client } = await connect('doctor');
  const channel = client.channel('messaging', 'ten-moi', { members: [ANH, HUY], name: 'Tên mới' });
  await channel.watch();
  const ofHuy = (await connect('partner')).client.channel('messaging', 'ten-moi');
  const { message: question } = await channel.sendMessage({ text: 'Heparin?' });
  await ofHuy.sendMessage({ text: 'Ngưng', parent_id: question?.id });
  const { post } = await signIn('partner');
  const rename = (name: string) => post('api/doctor/me', { name });
  await rename('Phạm Gia Bảo Huy');
  await until(() => channel.state.members[HUY]?.user?.name === 'Phạm Gia Bảo Huy');
});
