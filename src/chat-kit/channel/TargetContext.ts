import { createContext } from 'react';

/** The message of the latest jump. It has a context of its own because it changes often. */
export const TargetContext = createContext<{ id?: string }>({});
