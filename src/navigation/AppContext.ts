import { createContext, useContext } from 'react';
import type { Session } from '../store/records';

/** What the tab bar needs of the chat client. */
export type ChatClient = {
  user?: { total_unread_count?: number } | null;
  on(listener: (event: { total_unread_count?: number }) => void): { unsubscribe(): void };
};

export type AppContextValue = {
  chatClient: ChatClient | null;
  loginUser(session: Session): Promise<void>;
  logout(): Promise<void>;
  switchUser(session: Session): Promise<void>;
};

/** Hands the chat client from the navigator to the screens; empty outside of it. */
export const AppContext = createContext<Partial<AppContextValue>>({});

export const useAppContext = () => useContext(AppContext);
