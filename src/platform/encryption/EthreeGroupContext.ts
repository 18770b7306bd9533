import { createContext } from 'react';
import type { EthreeGroupState } from './records';

/**
 * The encryption of the channel around a message. Outside of a channel screen `context` is false,
 * and the store's current group counts.
 */
export const EthreeGroupContext = createContext<EthreeGroupState & { context: boolean }>({
  context: false,
});
