/*
 * Reads the older Twilio chat for its screens: whether a peer is online, the messages of a room,
 * the members of a group, the name of somebody who has left, and the files of a message. The
 * queries for peers and conversations wait until the service is connected. A room is built in
 * steps: its conversation is fetched by sid, then the pages from the newest backwards, and what
 * comes or goes meanwhile is merged over them. Files take a separate route, with a token from the
 * store that is renewed first when it has expired.
 */
import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { allRows, pageOf } from '../../../api/pages';
import { getMediaFileFromTwilio } from '../../../api/quietClient';
import type { ConversationSummary, Member } from '../../../api/records/chatLookups';
import { sendMark } from '../../../api/reload';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import type { Conversation } from '../../../platform/olderChat/Conversation';
import type { ConversationMessage, TwilioChatMessage } from '../../../platform/olderChat/records';
import { TwilioService } from '../../../platform/olderChat/TwilioService';
import { store } from '../../../store/store';
import { Constant } from '../../../utils/Constant';
import { isImage } from '../../../utils/files/fileTypes';
import { joinable } from '../../../utils/joinable';
import { tokenClaims } from '../../../utils/tokenClaims';
import { useHasNetwork } from '../../../utils/useHasNetwork';
import { joinEntries, type Peer, type RoomEntry } from './records';
import { OLDER_CHATS, useIsConnected } from './useChat';

/** Above every index that a message can have */
const NEWEST = 999_999_999_999_999;
/** The links to files last for some minutes. */
const LINK_LIFE = 3 * 60_000;

/**
 * Looked up at each call, since there may be no client before the chat has started. It is called
 * only inside query functions, so the throw ends as the error of that query and doesn't break the
 * rendering.
 */
const client = () => {
  if (!TwilioService.chatClient) throw new Error('The older chat has not started');
  return TwilioService.chatClient;
};

/**
 * A userID wins over an id, and a number becomes text: { userID: 7, id: 3 } gives '7'. With
 * neither, the result is undefined, which keeps the query for the peer disabled.
 */
const identityOf = (peer?: Peer) => (peer?.userID ?? peer?.id)?.toString();

export const useIsPeerOnline = (peer?: Peer) => {
  // The service's connection notices the loss of the network only after a while.
  const hasNetwork = useHasNetwork();
  const isConnected = useIsConnected() && hasNetwork;
  const identity = identityOf(peer);
  const { data } = useScreenQuery({
    queryKey: ['conversation-user', identity],
    queryFn: () => client().getUser(identity ?? ''),
    enabled: isConnected && !!identity,
  });
  // The last answer stays in the query when the line is lost, so the connection is asked here once
  // more. Otherwise a peer who was online before the loss would still be shown as online.
  return isConnected && !!data?.isOnline;
};

/**
 * Loaded again after each loss of the connection. No retries: the service refuses for good, and
 * quickly.
 */
const useConversation = (sid: string | undefined, isConnected: boolean) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['conversation', sid],
    queryFn: () => client().getConversationBySid(sid ?? ''),
    enabled: isConnected && !!sid,
    retry: false,
  });

/**
 * The service's own object is kept beside the parsed fields because paging and joinEntries both
 * read its index.
 */
const entryOf = (message: ConversationMessage): RoomEntry => ({
  ...TwilioService.getInstance().parseMessage(message),
  message,
});

/**
 * Messages added and removed since the room was opened: a page that is still loading may not
 * reflect them.
 */
const useNews = (conversation: Conversation | undefined) => {
  const [added, setAdded] = useState<RoomEntry[]>([]);
  const [removed, setRemoved] = useState<string[]>([]);
  useEffect(() => {
    // Without a conversation both entries are undefined and the cleanup passes over them. When the
    // conversation changes, the old listeners go before the new ones are added.
    const subscriptions = [
      conversation?.on('messageAdded', (message) => setAdded((all) => [...all, entryOf(message)])),
      conversation?.on('messageRemoved', ({ sid }) => setRemoved((all) => [...all, sid])),
    ];
    return () => {
      for (const subscription of subscriptions) subscription?.remove();
    };
  }, [conversation]);
  return { added, removed };
};

/** The messages of a conversation, the oldest first; more of them come page by page. */
export const useOlderChatRoom = (sid: string | undefined) => {
  const isConnected = useIsConnected();
  const isFocused = useIsFocused();
  // isLoadingError is true only when the first reading failed. A conversation that was read once
  // isn't called refused because a later reading fails.
  const { data: conversation, isLoadingError: isRefused } = useConversation(sid, isConnected);
  const { added, removed } = useNews(conversation);

  const query = useInfiniteQuery({
    ...READ_ONCE,
    queryKey: ['conversation-messages', sid],
    queryFn: async ({ pageParam }) => {
      if (!conversation) throw new Error('No conversation');
      const { PAGE_SIZE } = Constant.CHAT_CONVERSATION;
      const { items } = await conversation.getMessages(PAGE_SIZE, pageParam);
      return pageOf(items.map(entryOf));
    },
    initialPageParam: NEWEST,
    // The first row is taken as the oldest of its page, and the next page starts one index below
    // it: after a page that begins at 40, 39 is asked for. An empty page, or one that begins at
    // index 0, gives undefined, which tells the query that there is nothing older.
    getNextPageParam: ({ rows: [oldest] }) =>
      oldest?.message.index ? oldest.message.index - 1 : undefined,
    enabled: isFocused && isConnected && !!conversation,
    retry: false,
  });

  // Undefined until the first page has come, so that a room still loading can be told from an
  // empty one. A message that is both in a page and in the news appears once, since they are
  // joined by _id.
  const rows = useMemo(
    () =>
      query.data &&
      joinEntries(
        query.data.pages.flatMap((page) => page.rows),
        added,
        removed,
      ),
    [query.data, added, removed],
  );

  // The effect depends on the id of the last row and not on the rows: older pages that are added
  // at the top leave it as it is and send no mark, while a new message at the end sends one if the
  // screen is in focus.
  const newest = rows?.at(-1)?._id;
  useEffect(() => {
    if (isFocused && newest && conversation)
      sendMark(conversation.setAllMessagesRead(), OLDER_CHATS);
  }, [conversation, isFocused, newest]);

  return { pages: { ...query, rows, total: undefined }, isConnected, isRefused };
};

/** Who writes in a group */
export const useOlderChatMembers = (group?: ConversationSummary) =>
  useScreenQuery({
    queryKey: ['conversation-members', group?.twilio_conv_id, group?.circle_id],
    // A group with a circle is read through its circle, 100 members to a page; one without is
    // asked for by its conversation id.
    queryFn: async (): Promise<Member[]> => {
      const { circle_id, twilio_conv_id = '' } = group ?? {};
      if (!circle_id) return backEnd().getChannelsMembers(twilio_conv_id);
      return allRows((page) =>
        backEnd().getCircleMembers(circle_id, { limit: 100, page, status: 2 }),
      );
    },
    enabled: !!group?.twilio_conv_id,
  }).data;

/** Whoever has left the group, by the author of his message: what he has said would be nobody's word. */
export const useFormerMember = (author: string, hasLeft: boolean) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['conversation-author', author],
    // The first 'BS' in the author is taken out before the lookup: 'BS12' asks for '12'.
    queryFn: async (): Promise<Member['user']> => {
      const { Name, Avatar } = await backEnd().getUserName(author.replace('BS', ''));
      return { name: Name, avatar: Avatar };
    },
    enabled: hasLeft,
  }).data;

const currentToken = () => store.getState().chatReducer.tokenTwilio;

/**
 * exp is in seconds and Date.now() in milliseconds: an exp of 2000 is over from 2,000,000 on.
 * Claims without exp give 0 and count as expired. A token that can't be read counts as still valid
 * and is sent as it is.
 */
const hasExpired = (token: string) => {
  try {
    return Date.now() >= Number(tokenClaims(token).exp ?? 0) * 1000;
  } catch {
    return false;
  }
};

/**
 * The files of a message are loaded at the same time, so several of them may find the token
 * expired and call this at once.
 */
const renewToken = joinable(() => TwilioService.refreshToken());

/** The service renews its token by itself, but not while the network is away. */
const freshToken = async () => {
  // The token is read again after the renewal, because the one just tested is the old one. This
  // relies on refreshToken having stored the new one by the time it resolves.
  if (hasExpired(currentToken())) await renewToken();
  return currentToken();
};

const loadFile = async ({ sid }: { sid: string }) => {
  const record = await getMediaFileFromTwilio(
    `${client().mediaServiceUrl}/${sid}`,
    await freshToken(),
  );
  // A missing record fails the query for all files of the message. A record without a link passes
  // here and is filtered out in filesQuery, so the other files still show.
  if (!record) throw new Error('No file');
  return { filename: record.filename, uri: record.links?.content_direct_temporary };
};

/** The photos and the other files that came with a message */
export const filesQuery = ({ _id, medias }: TwilioChatMessage) =>
  queryOptions({
    ...READ_ONCE,
    queryKey: ['conversation-files', _id],
    queryFn: async () => {
      const files = (await Promise.all(medias.map(loadFile))).filter(({ uri }) => uri);
      return {
        photos: files.filter(({ filename }) => isImage(filename)),
        others: files.filter(({ filename }) => !isImage(filename)),
      };
    },
    staleTime: LINK_LIFE,
  });
