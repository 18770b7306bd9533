import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from './ChatContext';

const NOTHING = createStore<Record<string, boolean | undefined>>(() => ({}));

/** Whether the doctor can read and write in a channel; undefined while that isn't known. */
export const useHasKeys = ({ cid }: ChatChannel) => {
  const { decryptedTexts } = useChatContext();
  return useStore(decryptedTexts?.hasKeys ?? NOTHING, (channels) => channels[cid]);
};
