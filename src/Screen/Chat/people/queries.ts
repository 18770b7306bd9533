/*
 * Holds the queries behind the screens for people and conversation details: users to choose,
 * shared conversations, and the photos, files and pinned messages of a channel. The paged ones
 * count pages from 1 and turn the page into whatever the service expects, an offset or a page
 * number from 0. Three hooks share useFoundIn, which searches one channel, picks rows out of the
 * messages and reloads when the channel reports a change.
 */
import { useEffect } from 'react';
import { backEnd } from '../../../api/backEnd';
import { pageOf, uncountedPage, usePages } from '../../../api/pages';
import { reloadHere } from '../../../api/reload';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { attachmentsOf } from '../../../chat-kit/attachments/attachmentsOf';
import { photosOf } from '../../../chat-kit/attachments/photosOf';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { isOneOnOne } from '../../../chat-kit/channel/channelMembers';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { ChatMessage, ChatUser } from '../../../platform/chat/records';

/**
 * Both the size asked for and the measure of a full page in pageFrom, so the two can't drift
 * apart.
 */
const PAGE = 20;

/**
 * No total is known here, so a full answer is the only hint that more may follow. Where rows are
 * filtered afterwards, found has to be the count before that: 20 channels with 5 dropped leave 15
 * rows, but the page was full.
 */
const pageFrom = <Row>(rows: Row[], page: number, found = rows.length) =>
  uncountedPage(rows, page, found === PAGE);

/** The people of the chat, by name */
export const useFoundUsers = (text: string) => {
  const client = useClient();
  const { userID = '' } = client;
  return usePages<ChatUser>({
    queryKey: ['chat_users', userID, text],
    // The user himself is left out. Without a text the name condition is absent, so everybody else
    // with the role is listed. Page 3 starts at offset (3 - 1) * 20 = 40.
    load: async (page) => {
      const name = text ? { name: { $autocomplete: text } } : {};
      const { users } = await client.queryUsers(
        { id: { $nin: [userID] }, role: 'user', ...name },
        { name: 1 },
        { limit: PAGE, offset: (page - 1) * PAGE, presence: true },
      );
      return pageFrom(users, page);
    },
  });
};

/** Everybody who can be taken into a group */
export const useGroupCandidates = (text: string) =>
  usePages<ChatUser>({
    queryKey: ['NewGroupChannelAddMemberScreen', text],
    load: async (page) => {
      // Page 1 is asked for as 0, and a lastPage of 4 is handed on as 5. An empty text sends no
      // keyword.
      const params = { page_size: PAGE, page_num: page - 1, ...(text && { keyword: text }) };
      const { rows, lastPage } = pageOf(await backEnd().getChatUsers(params));
      const users = rows.map(({ id, name, avatar }) => ({
        id: String(id),
        name,
        image: avatar ?? undefined,
      }));
      // The service counts from 0.
      return { data: users, current_page: page, last_page: lastPage + 1 };
    },
  });

/** The id of the conversation of exactly these people, if they have one. */
export const useSharedChannel = (members: string[]) => {
  const client = useClient();
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['chat_of', ...members],
    // One match gives its id; none or several give null. The members are part of the key in their
    // order, so the same people in another order are asked for anew.
    queryFn: async () => {
      const channels = await client.queryChannels({ distinct: true, members });
      return (channels.length === 1 && channels[0]?.id) || null;
    },
  });
};

/** The groups to which both belong, the latest first */
export const useSharedGroups = (userId: string) => {
  const client = useClient();
  const { userID = '' } = client;
  return usePages<ChatChannel>({
    ...READ_ONCE,
    queryKey: ['shared_groups', userID, userId],
    load: async (page) => {
      // Two conditions joined by $and, because a single $in with both ids would also match
      // channels with only one of them.
      const both = [userID, userId].map((id) => ({ members: { $in: [id] } }));
      const channels = await client.queryChannels(
        { $and: both },
        { last_updated: -1 },
        { limit: PAGE, offset: (page - 1) * PAGE, watch: false },
      );
      // One-on-one chats match as well and are dropped after loading, hence the unfiltered length
      // as the third argument.
      return pageFrom(
        channels.filter((channel) => !isOneOnOne(channel)),
        page,
        channels.length,
      );
    },
  });
};

/**
 * Taken from the client's own search method, so it follows that signature.
 */
type Filter = Parameters<ReturnType<typeof useClient>['search']>[1];

/**
 * Events that can change or remove something already found. A new message is checked separately
 * and counts only if it has attachments.
 */
const CHANGES = ['message.updated', 'message.deleted', 'channel.truncated'];

/**
 * What is found in the messages of a channel, the newest first. A dose that is corrected or taken back
 * in the conversation doesn't stay in the list.
 */
const useFoundIn = <Row>(
  channel: ChatChannel,
  filter: Filter,
  pick: (messages: ChatMessage[]) => Row[],
) => {
  const client = useClient();
  const { cid } = channel;

  // The key given for reloading leaves out the filter, since the event doesn't tell which of the
  // searches it concerns.
  useEffect(() => {
    const subscription = channel.on(({ type, message }) => {
      const hasFiles = type === 'message.new' && !!message?.attachments?.length;
      if (hasFiles || CHANGES.includes(type)) void reloadHere([['chat_search', cid]]);
    });
    return () => subscription.unsubscribe();
  }, [channel, cid]);

  return usePages<Row>({
    ...READ_ONCE,
    queryKey: ['chat_search', cid, filter],
    load: async (page) => {
      const { results } = await client.search({ cid: { $in: [cid] } }, filter, {
        limit: PAGE,
        offset: (page - 1) * PAGE,
      });
      // The pick may yield fewer rows than messages, or more when one message has several files,
      // so fullness is judged by the results.
      return pageFrom(pick(results.map(({ message }) => message)), page, results.length);
    },
  });
};

const withoutDeleted = (messages: ChatMessage[]) =>
  messages.filter(({ type }) => type !== 'deleted');

const photosIn = (messages: ChatMessage[]) => photosOf(withoutDeleted(messages));

export const useChannelPhotos = (channel: ChatChannel) =>
  useFoundIn(channel, { 'attachments.type': { $in: ['image', 'video'] } }, photosIn);

/**
 * The index is counted after filtering, so a message m with an image and two files gives m-0 and
 * m-1. It keeps the ids of several files in one message apart.
 */
const filesIn = (messages: ChatMessage[]) =>
  withoutDeleted(messages).flatMap((message) =>
    attachmentsOf(message)
      .filter(({ type }) => type === 'file')
      .map((attachment, index) => ({ id: `${message.id}-${index}`, attachment, message })),
  );

/**
 * The search finds messages with at least one file; other attachments of the same message are
 * sorted out by filesIn.
 */
export const useChannelFiles = (channel: ChatChannel) =>
  useFoundIn(channel, { 'attachments.type': { $in: ['file'] } }, filesIn);

/** Without answers in threads: no screen can show one by itself. */
const pinnedIn = (messages: ChatMessage[]) =>
  withoutDeleted(messages).filter(({ parent_id }) => !parent_id);

export const usePinnedMessages = (channel: ChatChannel) =>
  useFoundIn(channel, { pinned: true }, pinnedIn);
