import { Keyboard } from 'react-native';
import { createStore } from 'zustand/vanilla';
import type { ChatMessage } from '../../platform/chat/records';
import type { ChannelContextValue } from '../channel/ChannelContext';

export type OpenMessage = {
  message: ChatMessage;
  /** The conversation in which it was pressed */
  context: ChannelContextValue;
  threadId?: string;
  /** What can be done with it, or who has reacted to it */
  view: 'actions' | 'reactions';
};

/** What is shown above the chat; `MessageOverlayHost` shows it. */
export const messageOverlay = createStore<{ open?: OpenMessage }>(() => ({}));

export const openMessage = (open: OpenMessage) => {
  Keyboard.dismiss();
  messageOverlay.setState({ open });
};

export const closeMessage = () => messageOverlay.setState({ open: undefined });
