import type { ReactNode } from 'react';

export type MessageTouchProps = {
  /** Its own messages stand at the right. */
  isOwn: boolean;
  /** Who wrote it */
  name?: string;
  /** Shows what can be done with the message; absent when that is nothing. */
  onOpen?: () => void;
  onPress?: () => void;
  children: ReactNode;
};
