import { createContext, useContext } from 'react';

/** The id of the message whose answers are shown; nothing in the channel itself */
export const ThreadContext = createContext<string | undefined>(undefined);

export const useThreadId = () => useContext(ThreadContext);
