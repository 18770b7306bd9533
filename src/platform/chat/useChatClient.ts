import { useMemo } from 'react';
import { useStore } from 'zustand';
import { chatConnection } from './chatConnection';

const { loginUser, logout, switchUser } = chatConnection;

/** The chat connection for the navigator, which hands it on to the screens. */
export const useChatClient = () => {
  const chatClient = useStore(chatConnection, (state) => state.chatClient);
  return useMemo(() => ({ chatClient, loginUser, logout, switchUser }), [chatClient]);
};
