import { createStore, type StoreApi } from 'zustand/vanilla';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type {
  ChatEvent,
  ChatMember,
  ChatMessage,
  ChatReadState,
  ChatUser,
} from '../../platform/chat/records';

/** What all containers of one channel show, the channel's screen and its threads alike. */
export type SharedChannelState = {
  members: Record<string, ChatMember>;
  messages: ChatMessage[];
  read: Record<string, ChatReadState>;
  /** Replies by the id of the message that they answer */
  threads: Record<string, ChatMessage[]>;
  typing: Record<string, ChatEvent>;
  watcherCount: number;
  watchers: Record<string, ChatUser>;
};

export type ChannelStore = StoreApi<SharedChannelState>;

export const sharedStateOf = ({ state }: ChatChannel): SharedChannelState => ({
  members: state.members,
  messages: state.messages,
  read: state.read,
  threads: state.threads,
  typing: state.typing,
  watcherCount: state.watcher_count,
  watchers: state.watchers,
});

const stores = new WeakMap<ChatChannel, ChannelStore>();

/**
 * The one store of a channel. Its container keeps it current; parts subscribe to exactly what they
 * show, with zustand's `useStore`.
 */
export const channelStore = (channel: ChatChannel) => {
  const store = stores.get(channel) ?? createStore(() => sharedStateOf(channel));
  stores.set(channel, store);
  return store;
};
