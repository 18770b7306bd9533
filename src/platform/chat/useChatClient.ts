import { useEffect, useSyncExternalStore } from 'react';
import { chatConnection } from './chatConnection';
import { followChatPushes } from './followChatPushes';

const { loginUser, logout, switchUser } = chatConnection;

/** The chat connection for the navigator, which hands it on to the screens. */
export const useChatClient = () => {
  const state = useSyncExternalStore(chatConnection.subscribe, chatConnection.getState);
  useEffect(followChatPushes, []);
  return { ...state, loginUser, logout, switchUser };
};
