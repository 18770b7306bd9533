import { useState } from 'react';
import type { Id } from '../../../api/records/values';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useIsShown } from '../../../utils/useIsShown';
import { openDirectChat } from './directChat';

/** Opens the chat with a colleague; while `isBusy`, the screen should be covered. */
export const useDirectChat = () => {
  const [isBusy, setBusy] = useState(false);
  const screen = useOwnScreen();
  const isShown = useIsShown();
  /** Whoever has closed a list of colleagues may still be on its screen. */
  const isInFront = () => isShown.current && screen.isInFront();
  return {
    isBusy,
    openDirectChat: (userId: Id | undefined, name: string) =>
      openDirectChat(userId, name, { ...screen, isInFront, setBusy }),
  };
};
