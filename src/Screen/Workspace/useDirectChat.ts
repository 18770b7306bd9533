import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Id } from '../../api/records/values';
import { openDirectChat } from './directChat';

/** Opens the chat with a colleague; while `isBusy`, the screen should be covered. */
export const useDirectChat = () => {
  const [isBusy, setBusy] = useState(false);
  const { isFocused } = useNavigation();
  return {
    isBusy,
    openDirectChat: (userId: Id | undefined, name: string) =>
      openDirectChat(userId, name, { setBusy, isOpen: isFocused }),
  };
};
