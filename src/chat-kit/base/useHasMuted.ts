import { useChatContext } from './ChatContext';

/** Whether the doctor's phones stay quiet whatever this colleague writes, in groups, too. */
export const useHasMuted = (userId: string | undefined) =>
  useChatContext().mutedUsers.some(({ target }) => target.id === userId);
