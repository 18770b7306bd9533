import type { MessageToSend } from '../../src/platform/chat/records.ts';
import { isDoctor } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { tellDeedOf } from '../notices/notices.ts';
import { type Call, open, type Requests } from '../router.ts';
import { channelOf, viewerOf } from './access.ts';
import { join, leave, open as openChannel } from './channelActs.ts';
import { type Channel, channels, directIdOf, isDirectId, wasClosed } from './channels.ts';
import { hear } from './colleagues.ts';
import './controls.ts';
import { appSettings, fileRequests } from './files.ts';
import { encryptSamples } from './keys.ts';
import {
  checkBan,
  edit,
  findMessage,
  pin,
  react,
  read,
  remove,
  type,
  unreact,
  write,
} from './messageActs.ts';
import type { Message } from './messages.ts';
import { comeBack, isOfCircle, migrationRequests } from './migration.ts';
import { missedEvents } from './missed.ts';
import { banAs, changeAs, sayWhoMoves } from './notices.ts';
import { findUsers, listChannels, pageOf, repliesOf, searchMessages } from './queries.ts';
import { check, checkId, notMember } from './refusals.ts';
import './samples.ts';
import { startWatching, tellUser, watchersOf } from './service.ts';
import {
  chatTokenOf,
  muteChannel,
  mutesOf,
  muteUser,
  registerChatDevice,
  userView,
  type Viewer,
} from './users.ts';
import { channelView, mayDo, messageView, meView, resultView } from './views.ts';

type Handle = (call: Call, viewer: Viewer) => unknown;

const as = (handle: Handle) => open((call) => handle(call, viewerOf(call)));

/** Who asks for the same long message a thousand times would hold up everybody else. */
const onceEach = (ids: string[]) => new Set(ids);

const clientOf = ({ query }: Call) => query.get('client_id') ?? '';

const answer = async (channel: Channel, messages: Message[], viewer: Viewer) => {
  await encryptSamples(messages);
  return resultView(channel, messages, watchersOf(channel), viewer);
};

const shown = async (message: Message, viewer: Viewer) => {
  await encryptSamples([message]);
  return { message: messageView(message, viewer) };
};

/** The channel of a question, made if it isn't there. */
const openedChannel = ({ params, body }: Call, { id: account }: Viewer) => {
  const members: number[] = [account, ...(body.data?.members ?? []).map(Number)];
  const ownId = directIdOf([...new Set(members)]);
  const id = params.id ?? ownId;
  const known = channels.get(`messaging:${id}`);
  const isGroup = id !== ownId || new Set(members).size > 2;
  // Nobody comes back into one of several that he has left: it looks like the chat of the two who are
  // still there, and he would read all that they have said.
  if (known && !isGroup) join(known, account);
  if (known?.members.has(account)) return known;
  // Whoever waits with them where two others will meet would read along.
  const isOfOthers = isDirectId(id) && id !== ownId;
  if (known || isOfOthers || !body.data?.members) throw notMember();
  // Nobody could load a list of chats any more in which one has a member who isn't there.
  check(members.every(isDoctor));
  check(!wasClosed(id));
  checkId(id);
  const { name } = body.data;
  return openChannel({ id, created_by: account, members, data: name ? { name } : {} });
};

const queryChannel: Handle = (call, viewer) => {
  const channel = openedChannel(call, viewer);
  if (call.body.watch) startWatching(channel, viewer.id, clientOf(call));
  return answer(channel, pageOf(channel, call.body.messages), viewer);
};

const queryChannels: Handle = async (call, viewer) => {
  const { filter_conditions, message_limit, watch, ...list } = call.body;
  const found = listChannels(viewer.id, filter_conditions, list);
  if (watch) for (const channel of found) startWatching(channel, viewer.id, clientOf(call));
  const page = { limit: message_limit };
  const answers = found.map((channel) => answer(channel, pageOf(channel, page), viewer));
  return { channels: await Promise.all(answers) };
};

const search: Handle = async ({ body }, viewer) => {
  const found = [...onceEach(body.filter_conditions.cid.$in)].flatMap((cid) => {
    const channel = channels.get(cid);
    return channel?.members.has(viewer.id) ? [channel] : [];
  });
  const results = searchMessages(found, body.message_filter_conditions, body);
  await encryptSamples(results.map(({ message }) => message));
  return {
    results: results.map(({ channel, message }) => ({
      message: {
        ...messageView(message, viewer),
        channel: { id: channel.id, name: channel.data.name },
      },
    })),
  };
};

const tellMutes = (viewer: Viewer, event: string) => {
  tellUser(viewer.id, event, (other) => ({ me: mutesOf(viewer.id, other) }));
  return { me: mutesOf(viewer.id, viewer) };
};

const setUserMute = (isOn: boolean) =>
  as(({ params }, viewer) => {
    muteUser(viewer.id, Number(params.id), isOn);
    return tellMutes(viewer, 'notification.mutes_updated');
  });

const setChannelMute = (isOn: boolean) =>
  as((call, viewer) => {
    muteChannel(viewer.id, channelOf(call).cid, isOn);
    return tellMutes(viewer, 'notification.channel_mutes_updated');
  });

/** It holds in this channel only. */
const setBan = (isOn: boolean) =>
  as((call, { id }) => {
    const channel = channelOf(call);
    const user = Number(call.params.id);
    check(channel.members.has(user) && mayDo(channel, id, 'ban-channel-members'));
    banAs(id, channel, user, isOn);
    return {};
  });

/** The ward's group would be gone from his list, with the orders for him, and he wait for them. */
const tellTakenOut = (by: number, { data, members, history }: Channel, member: number) => {
  const came = members.get(member)?.created_at;
  const [latest] = history.findLast(({ author }) => !!author, 1);
  // The app takes out again at once whom it couldn't give the keys.
  if (member === by || !came || !latest || latest.created_at < came) return;
  const group = data.name ? `“${enclosed(String(data.name))}”` : 'một cuộc trò chuyện';
  const deed = `đã đưa bạn ra khỏi ${group}`;
  tellDeedOf({ id: by }, member, 'DoctorRemovedFromChatNotify', { deed });
};

const changeMembers: Handle = (call, { id }) => {
  const channel = channelOf(call);
  const { add = [], remove: gone = [] } = call.body as Record<'add' | 'remove', string[]>;
  const isLeaving = gone.length === 1 && Number(gone[0]) === id && add.length === 0;
  // Who comes into a circle or leaves it does so in its chat as well, and nobody else. Nobody leaves the
  // chat of two: it would lose its name for the other one, who would go on writing to nobody.
  // Whoever has made a group stays, too: nobody else could take out the strangers whom he has let in.
  const isDeserted =
    !channel.isDirect && channel.created_by === id && gone.map(Number).includes(id);
  const isFixed = isOfCircle(channel) || channel.isOfTwo || isDeserted;
  check(!isFixed && (isLeaving || mayDo(channel, id, 'ban-channel-members')));
  sayWhoMoves(channel, id, () => {
    for (const member of add.map(Number)) if (isDoctor(member)) join(channel, member);
    for (const member of gone.map(Number)) {
      tellTakenOut(id, channel, member);
      leave(channel, member);
    }
  });
  return {};
};

export const chatRequests: Requests = {
  ...migrationRequests,
  ...fileRequests,
  'GET api/go/getStream/generateToken': ({ account, session }) => {
    comeBack(account.id);
    return { token: chatTokenOf(session) };
  },

  'GET api/chat/me': as((_, viewer) => meView(viewer.id, viewer)),
  'GET api/chat/app-settings': as(() => appSettings),
  'POST api/chat/devices': as(({ body }, { id }) => {
    registerChatDevice(id, body.id);
    return {};
  }),
  'POST api/chat/sync': as(async ({ body }, viewer) => ({
    events: await missedEvents(onceEach(body.channel_cids), new Date(body.last_sync_at), viewer),
  })),
  'POST api/chat/search': as(search),
  'POST api/chat/users/query': as(({ body }, viewer) => ({
    users: findUsers(body.filter_conditions, body).map(({ id }) => userView(id, viewer)),
  })),
  'PUT api/chat/users/:id/mute': setUserMute(true),
  'DELETE api/chat/users/:id/mute': setUserMute(false),

  'POST api/chat/channels/query': as(queryChannels),
  'POST api/chat/channels/messaging/query': as(queryChannel),
  'POST api/chat/channels/messaging/:id/query': as(queryChannel),
  'PATCH api/chat/channels/:cid': as((call, viewer) => {
    const channel = channelOf(call);
    checkBan(channel, viewer);
    changeAs(viewer.id, channel, call.body.data);
    return { channel: channelView(channel, viewer) };
  }),
  'POST api/chat/channels/:cid/members': as(changeMembers),
  'PUT api/chat/channels/:cid/members/:id/ban': setBan(true),
  'DELETE api/chat/channels/:cid/members/:id/ban': setBan(false),
  'POST api/chat/channels/:cid/read': as((call, { id }) => {
    read(channelOf(call), id);
    return {};
  }),
  'POST api/chat/channels/:cid/typing': as((call, { id }) => {
    const channel = channelOf(call);
    const isStart = call.body.type === 'typing.start';
    // Anything else in its place would reach the phones of all members with each letter.
    const thread = channel.find(String(call.body.parent_id))?.id;
    type(channel, id, isStart ? 'typing.start' : 'typing.stop', thread);
    return {};
  }),
  'PUT api/chat/channels/:cid/mute': setChannelMute(true),
  'DELETE api/chat/channels/:cid/mute': setChannelMute(false),
  'POST api/chat/channels/:cid/messages': as(async (call, viewer) => {
    const channel = channelOf(call);
    const message = call.body.message as MessageToSend;
    const { parent_id = '', quoted_message_id = '' } = message;
    await encryptSamples([channel.find(parent_id), channel.find(quoted_message_id)]);
    const written = write(channel, message, viewer);
    hear(channel, written);
    return shown(written, viewer);
  }),
  'POST api/chat/channels/:cid/messages/get': as(async (call, viewer) => {
    const channel = channelOf(call);
    const messages = [...onceEach(call.body.ids)].flatMap((id) => channel.find(id) ?? []);
    await encryptSamples(messages);
    return { messages: messages.map((message) => messageView(message, viewer)) };
  }),

  'PATCH api/chat/messages/:id': as(async ({ params: { id = '' }, body }, viewer) => {
    await encryptSamples([findMessage(id, viewer.id).message]);
    const isPin = typeof body.pinned === 'boolean';
    return shown(isPin ? pin(id, body.pinned, viewer) : edit(id, body.message, viewer), viewer);
  }),
  'DELETE api/chat/messages/:id': as(({ params: { id = '' } }, viewer) =>
    shown(remove(id, viewer), viewer),
  ),
  'GET api/chat/messages/:id/replies': as(async ({ params: { id = '' }, query }, viewer) => {
    const { message } = findMessage(id, viewer.id);
    const replies = repliesOf(message, Number(query.get('limit')) || 30, query.get('id_lt'));
    await encryptSamples(replies);
    return { messages: replies.map((reply) => messageView(reply, viewer)) };
  }),
  'POST api/chat/messages/:id/reactions': as(async ({ params: { id = '' }, body }, viewer) => {
    await encryptSamples([findMessage(id, viewer.id).message]);
    const message = react(id, String(body.reaction.type), !!body.enforce_unique, viewer);
    const view = messageView(message, viewer);
    return { message: view, reaction: view.own_reactions?.at(-1) };
  }),
  'DELETE api/chat/messages/:id/reactions/:type': as(
    async ({ params: { id = '', type: name = '' } }, viewer) => {
      await encryptSamples([findMessage(id, viewer.id).message]);
      return shown(unreact(id, name, viewer), viewer);
    },
  ),
  // There are no commands whose buttons could be pressed.
  'POST api/chat/messages/:id/action': as(({ params: { id = '' } }, viewer) =>
    shown(findMessage(id, viewer.id).message, viewer),
  ),
};
