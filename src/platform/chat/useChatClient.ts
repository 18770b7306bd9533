import { useStore } from 'zustand';
import { chatConnection } from './chatConnection';

const { loginUser, logout, switchUser } = chatConnection;

/** The chat connection for the navigator, which hands it on to the screens. */
export const useChatClient = () => ({
  chatClient: useStore(chatConnection, (state) => state.chatClient),
  loginUser,
  logout,
  switchUser,
});
