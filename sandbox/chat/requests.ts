import type { MessageToSend } from '../../src/platform/chat/records.ts';
import { type Call, open, type Requests } from '../router.ts';
import { channelOf, viewerOf } from './access.ts';
import { type Channel, channels } from './channels.ts';
import { hear } from './colleagues.ts';
import './controls.ts';
import { appSettings, fileRequests } from './files.ts';
import { encryptSamples } from './keys.ts';
import { changeMembers, openAs, setBan } from './membership.ts';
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
import { comeBack, migrationRequests } from './migration.ts';
import { missedEvents } from './missed.ts';
import { changeAs } from './notices.ts';
import { findUsers, listChannels, pageOf, repliesOf, searchMessages } from './queries.ts';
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
import { channelView, messageView, meView, resultView } from './views.ts';

type Handle = (call: Call, viewer: Viewer) => unknown;

const as = (handle: Handle) => open((call) => handle(call, viewerOf(call)));

/** For the members of the channel that the path names */
const inChannel = (handle: (channel: Channel, call: Call, viewer: Viewer) => unknown) =>
  as((call, viewer) => handle(channelOf(call), call, viewer));

const shown = async (message: Message, viewer: Viewer) => {
  await encryptSamples([message]);
  return { message: messageView(message, viewer) };
};

/** What is done to the message that the path names. Others hear of it at once, so its text must be ready. */
const onMessage = (act: (id: string, call: Call, viewer: Viewer) => Message) =>
  as(async (call, viewer) => {
    const { id = '' } = call.params;
    await encryptSamples([findMessage(id, viewer.id).message]);
    return shown(act(id, call, viewer), viewer);
  });

const answer = async (channel: Channel, messages: Message[], viewer: Viewer) => {
  await encryptSamples(messages);
  return resultView(channel, messages, watchersOf(channel), viewer);
};

const watch = (channel: Channel, { query }: Call, { id }: Viewer) =>
  startWatching(channel, id, query.get('client_id') ?? '');

const queryChannel: Handle = (call, viewer) => {
  const { data, messages, watch: isWatched } = call.body;
  const channel = openAs(viewer.id, call.params.id, data);
  if (isWatched) watch(channel, call, viewer);
  return answer(channel, pageOf(channel, messages), viewer);
};

const queryChannels: Handle = async (call, viewer) => {
  const { filter_conditions, message_limit: limit, watch: areWatched, ...list } = call.body;
  const found = listChannels(viewer.id, filter_conditions, list);
  if (areWatched) for (const channel of found) watch(channel, call, viewer);
  const answers = found.map((channel) => answer(channel, pageOf(channel, { limit }), viewer));
  return { channels: await Promise.all(answers) };
};

const search: Handle = async ({ body }, viewer) => {
  const asked: string[] = body.filter_conditions.cid.$in;
  const found = [...channels.values()].filter(
    ({ cid, members }) => asked.includes(cid) && members.has(viewer.id),
  );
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
  inChannel(({ cid }, _, viewer) => {
    muteChannel(viewer.id, cid, isOn);
    return tellMutes(viewer, 'notification.channel_mutes_updated');
  });

const setUserBan = (isOn: boolean) =>
  as(({ params }, { id }) => {
    setBan(id, Number(params.id), isOn);
    return {};
  });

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
    events: await missedEvents(body.channel_cids, new Date(body.last_sync_at), viewer),
  })),
  'POST api/chat/search': as(search),
  'POST api/chat/users/query': as(({ body }, viewer) => ({
    users: findUsers(body.filter_conditions, body).map(({ id }) => userView(id, viewer)),
  })),
  'PUT api/chat/users/:id/mute': setUserMute(true),
  'DELETE api/chat/users/:id/mute': setUserMute(false),
  'PUT api/chat/users/:id/ban': setUserBan(true),
  'DELETE api/chat/users/:id/ban': setUserBan(false),

  'POST api/chat/channels/query': as(queryChannels),
  'POST api/chat/channels/messaging/query': as(queryChannel),
  'POST api/chat/channels/messaging/:id/query': as(queryChannel),
  'PATCH api/chat/channels/:cid': inChannel((channel, { body }, viewer) => {
    checkBan(viewer);
    changeAs(viewer.id, channel, body.data);
    return { channel: channelView(channel, viewer) };
  }),
  'POST api/chat/channels/:cid/members': inChannel((channel, { body }, { id }) => {
    changeMembers(channel, id, body);
    return {};
  }),
  'POST api/chat/channels/:cid/read': inChannel((channel, _, { id }) => {
    read(channel, id);
    return {};
  }),
  'POST api/chat/channels/:cid/typing': inChannel((channel, { body }, { id }) => {
    const event = body.type === 'typing.start' ? 'typing.start' : 'typing.stop';
    type(channel, id, event, channel.find(String(body.parent_id))?.id);
    return {};
  }),
  'PUT api/chat/channels/:cid/mute': setChannelMute(true),
  'DELETE api/chat/channels/:cid/mute': setChannelMute(false),
  'POST api/chat/channels/:cid/messages': inChannel(async (channel, { body }, viewer) => {
    const message = body.message as MessageToSend;
    const { parent_id = '', quoted_message_id = '' } = message;
    await encryptSamples([channel.find(parent_id), channel.find(quoted_message_id)]);
    const written = write(channel, message, viewer);
    hear(channel, written);
    return shown(written, viewer);
  }),
  'POST api/chat/channels/:cid/messages/get': inChannel(async (channel, { body }, viewer) => {
    const messages = (body.ids as string[]).flatMap((id) => channel.find(id) ?? []);
    await encryptSamples(messages);
    return { messages: messages.map((message) => messageView(message, viewer)) };
  }),

  'PATCH api/chat/messages/:id': onMessage((id, { body }, viewer) =>
    typeof body.pinned === 'boolean'
      ? pin(id, body.pinned, viewer)
      : edit(id, body.message, viewer),
  ),
  'DELETE api/chat/messages/:id': onMessage((id, _, viewer) => remove(id, viewer)),
  'GET api/chat/messages/:id/replies': as(async ({ params: { id = '' }, query }, viewer) => {
    const { message } = findMessage(id, viewer.id);
    const replies = repliesOf(message, Number(query.get('limit')) || 30, query.get('id_lt'));
    await encryptSamples(replies);
    return { messages: replies.map((reply) => messageView(reply, viewer)) };
  }),
  'POST api/chat/messages/:id/reactions': as(async ({ params: { id = '' }, body }, viewer) => {
    await encryptSamples([findMessage(id, viewer.id).message]);
    const reacted = react(id, String(body.reaction.type), !!body.enforce_unique, viewer);
    const message = messageView(reacted, viewer);
    return { message, reaction: message.own_reactions?.at(-1) };
  }),
  'DELETE api/chat/messages/:id/reactions/:type': onMessage((id, { params }, viewer) =>
    unreact(id, params.type ?? '', viewer),
  ),
  // There are no commands whose buttons could be pressed.
  'POST api/chat/messages/:id/action': onMessage(
    (id, _, viewer) => findMessage(id, viewer.id).message,
  ),
};
