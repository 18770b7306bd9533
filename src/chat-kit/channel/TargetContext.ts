import { createContext } from 'react';

/** The message that a jump has led to. Apart from the rest, for it comes and goes. */
export const TargetContext = createContext<{ id?: string }>({});
