import { createContext, useContext } from 'react';
import type { ChatClient } from '../platform/chat/ChatClient';
import type { ChatLoginConfig } from '../platform/chat/records';
import type { Session } from '../store/records';

type AppContextValue = {
  chatClient: ChatClient | null;
  loginUser(login: ChatLoginConfig): Promise<void>;
  logout(): Promise<void>;
  switchUser(session: Session): Promise<boolean>;
};

/** Hands the chat client from the navigator to the screens; empty outside of it. */
export const AppContext = createContext<Partial<AppContextValue>>({});

export const useAppContext = () => useContext(AppContext);
