import { asEdited } from '../../src/platform/encryption/editedText.ts';
import { addControl } from '../controls.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { knownAccount } from '../doctors/knownAccount.ts';
import { refusal } from '../router.ts';
import { change, close, empty, hide, join, leave, open, show, tellChanged } from './channelActs.ts';
import { type Channel, channels, directIdOf } from './channels.ts';
import { comeOnline, setLively } from './colleagues.ts';
import { samplePicture } from './files.ts';
import { encrypt, groupForWriting, loseKey } from './keys.ts';
import { edit, react, read, remove, type, write } from './messageActs.ts';
import type { Message } from './messages.ts';
import { say } from './notices.ts';
import { dropLines } from './service.ts';

const refuse = (message: string) => refusal(404, { message });

/** By its name or id, or by the email of the doctor whom the colleague has it with. */
const findChannel = (account: number, wanted: string) => {
  const other = accountByEmail(wanted);
  if (other) {
    const members = [account, other.id];
    const id = directIdOf(members);
    return channels.get(`messaging:${id}`) ?? open({ id, created_by: account, members });
  }
  const fits = ({ id, cid, data }: Channel) => [id, cid, data.name].includes(wanted);
  const channel = [...channels.values()].find(fits);
  if (!channel) throw refuse(`No channel ${wanted}`);
  return channel;
};

const lastOf = ({ history }: Channel, fits: (message: Message) => boolean) => {
  const [message] = history.findLast((found) => found.type === 'regular' && fits(found), 1);
  if (!message) throw refuse('No such message in the channel');
  return message;
};

type Act = (channel: Channel, account: number, text: string) => unknown;

const isBy = (account: number) => (message: Message) => message.author === account;
const isByOthers = (account: number) => (message: Message) => message.author !== account;
const as = (id: number) => ({ id, host: '' });

const acts: Record<string, Act> = {
  write: async (channel, id, text) =>
    write(channel, { text: await encrypt(channel, id, text) }, as(id)),
  read,
  type: (channel, id) => type(channel, id, 'typing.start'),
  'stop typing': (channel, id) => type(channel, id, 'typing.stop'),
  react: (channel, id, name) => react(lastOf(channel, isByOthers(id)).id, name, true, as(id)),
  answer: async (channel, id, text) => {
    const parent_id = lastOf(channel, isByOthers(id)).id;
    write(channel, { text: await encrypt(channel, id, text), parent_id }, as(id));
  },
  quote: async (channel, id, text) => {
    const quoted_message_id = lastOf(channel, isByOthers(id)).id;
    write(channel, { text: await encrypt(channel, id, text), quoted_message_id }, as(id));
  },
  edit: async (channel, id, text) =>
    edit(
      lastOf(channel, isBy(id)).id,
      { text: await encrypt(channel, id, asEdited(text)) },
      as(id),
    ),
  delete: (channel, id) => remove(lastOf(channel, isBy(id)).id, as(id)),
  picture: async (channel, id, text) => {
    const caption = text && (await encrypt(channel, id, text));
    write(channel, { text: caption, attachments: [samplePicture()] }, as(id));
  },
  join,
  leave,
};

addControl({
  name: 'chat-colleague',
  title: `A colleague does something in a chat: ${Object.keys(acts).join(', ')}`,
  fields: { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test', does: 'write', text: 'Chào em!' },
  run: async ({ email, in: wanted, does, text = '' }) => {
    const { id } = knownAccount(email);
    const act = acts[does];
    if (!act) throw refuse(`Nobody can ${does}`);
    comeOnline(id);
    await act(findChannel(id, wanted), id, text);
  },
});

addControl({
  name: 'chat-many',
  title: 'A colleague writes many messages in a row',
  fields: { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test', count: '1000' },
  run: async ({ email, in: wanted, count }) => {
    const { id } = knownAccount(email);
    const channel = findChannel(id, wanted);
    const group = await groupForWriting(channel, id);
    for (let number = 1; number <= Number(count); number += 1)
      write(channel, { text: await group.encrypt(`Tin nhắn số ${number}`) }, as(id));
  },
});

const states: Record<string, (channel: Channel, account: number) => void> = {
  frozen: (channel) => {
    channel.frozen = true;
    tellChanged(channel);
  },
  thawed: (channel) => {
    channel.frozen = false;
    tellChanged(channel);
  },
  slow: (channel) => {
    channel.cooldown = 30;
    tellChanged(channel);
  },
  fast: (channel) => {
    channel.cooldown = 0;
    tellChanged(channel);
  },
  emptied: empty,
  deleted: close,
  hidden: hide,
  shown: show,
  renamed: (channel) => change(channel, { name: `${channel.data.name ?? 'Nhóm'} (mới)` }),
  announced: (channel) => say(channel, 'Hệ thống sẽ bảo trì lúc 23h hôm nay.'),
};

addControl({
  name: 'chat-state',
  title: `The channel of a doctor becomes ${Object.keys(states).join(', ')}`,
  fields: { email: 'doctor@zeva.test', in: 'truc-dem', state: 'frozen' },
  run: ({ email, in: wanted, state }) => {
    const { id } = knownAccount(email);
    const become = states[state];
    if (!become) throw refuse(`No channel becomes ${state}`);
    become(findChannel(id, wanted), id);
  },
});

addControl({
  name: 'chat-new-phone',
  title: 'A colleague loses his phone and starts with a new key',
  fields: { email: 'lan.pham@zeva.test' },
  run: ({ email }) => loseKey(knownAccount(email).id),
});

addControl({
  name: 'chat-drop',
  title: 'The chat connections of a doctor break, for so many seconds',
  fields: { email: 'doctor@zeva.test', seconds: '0' },
  run: ({ email, seconds }) => dropLines(knownAccount(email).id, Number(seconds) || 0),
});

addControl({
  name: 'chat-lively',
  title: 'Colleagues read, type and answer by themselves when somebody writes to them: yes or no',
  fields: { lively: 'yes' },
  run: ({ lively }) => setLively(lively === 'yes'),
});
