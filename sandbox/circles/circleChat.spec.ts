/*
 * Checks that the chat of a circle follows the circle: joining, renaming, leaving and deletion are
 * done by requests to the circle, and their effect is awaited in two connected chat clients.
 * Changes to the members that are tried in the chat itself must fail. It is one long story in
 * which each step needs the state left by the one before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ChatRequestError } from '../../src/platform/chat/records.ts';
import { idOf, testPhones } from '../chat/testPhones.ts';
import { until } from '../testServer.ts';

const { connect, signIn, send } = testPhones();
const [OWNER, GUEST, STRANGER] = ['doctor', 'partner', 'lan.pham'].map(idOf) as [
  string,
  string,
  string,
];

test('a circle’s chat has the members of the circle, and nobody changes that in the chat', async () => {
  const [owner, guest] = [await signIn('doctor'), await signIn('partner')];
  const entries = { name: 'Tuyến yên', description: '', type: 1 };
  const { data: circle } = (await owner.post('api/go/circle/doctor/create', entries)).body;
  // Looking the circle up by its code has to come first: joining by its number alone is refused.
  await guest.get(`api/doctor/circles?code=${circle.code}`);
  const { data: member } = (await guest.post(`api/doctor/circles/${circle.id}/join`)).body;
  await owner.post(`api/go/circle/doctor/accept/${member.id}`);

  const older = circle.twilio_conversation.twilio_conv_id;
  // The circle knows its chat by an older id, which this request exchanges for the one that the
  // chat client needs.
  const { channel_id } = (await guest.get(`api/go/getStream/channel/${older}`)).body.data;
  const open = async (user: string) => {
    const channel = (await connect(user)).client.channel('messaging', channel_id);
    await channel.watch();
    return channel;
  };
  // Both watch before anything changes, so the new name and the messages reach them as live
  // events.
  const [ofOwner, ofGuest] = [await open('doctor'), await open('partner')];
  // Else whoever has the circles of two patients could exchange their chats' names unseen.
  const name = 'Tuyến giáp';
  await owner.post(`api/doctor/circles/${circle.id}/update`, { ...entries, name });
  // Name and message may arrive one after the other, so it waits for both.
  await until(() => ofGuest.data.name === name && !!ofGuest.lastMessage());
  assert.equal(ofGuest.lastMessage()?.text, 'Nguyễn Minh Anh đã đổi tên cuộc trò chuyện');

  // `assert.rejects` wants true from this. An error without a response, such as a lost connection,
  // gives false and fails the test.
  const refused = ({ response }: ChatRequestError) => response?.status === 403;
  // Not even the owner may do it here, and the guest may not leave this way either.
  await assert.rejects(ofOwner.removeMembers([GUEST]), refused);
  await assert.rejects(ofOwner.addMembers([STRANGER]), refused);
  await assert.rejects(ofGuest.removeMembers([GUEST]), refused);

  // The guest leaves by rejecting his own membership; the chat has to follow by itself.
  await send('DELETE', `api/go/circle/doctor/reject/${member.id}`, {}, guest.token);
  await until(() => !ofOwner.state.members[GUEST]);
  assert.deepEqual(Object.keys(ofOwner.state.members), [OWNER]);
  const news = 'Phạm Gia Huy đã rời cuộc trò chuyện';
  await until(() => ofOwner.lastMessage()?.text === news);
  assert.equal(ofOwner.lastMessage()?.text, news);

  // Whoever was there before still knows the address of a photo.
  const form = new FormData();
  form.append('file', new File(['x-ray'], 'phim.txt'));
  const path = `api/chat/channels/messaging:${channel_id}`;
  // The chat has a token of its own, different from that of the session.
  const { token } = (await owner.get('api/go/getStream/generateToken')).body;
  const { file } = (await send('POST', `${path}/files`, form, token)).body;
  const message = { text: '', attachments: [{ type: 'file', asset_url: file }] };
  assert.equal((await send('POST', `${path}/messages`, { message }, token)).status, 200);
  // Fetched without a token: the address alone is enough as long as the circle exists.
  assert.equal((await fetch(file)).status, 200);
  assert.equal((await owner.post(`api/doctor/circles/${circle.id}/delete`)).status, 200);
  assert.equal((await fetch(file)).status, 404);
});
