import { useState } from 'react';
import type { Id } from '../../../api/records/values';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { openDirectChat } from './directChat';

/** Opens the chat with a colleague; while `isBusy`, the screen should be covered. */
export const useDirectChat = () => {
  const [isBusy, setBusy] = useState(false);
  const screen = useOwnScreen();
  return {
    isBusy,
    openDirectChat: (userId: Id | undefined, name: string) =>
      openDirectChat(userId, name, { ...screen, setBusy }),
  };
};
