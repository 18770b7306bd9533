import type { ReactNode } from 'react';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { useChatStart } from '../useChatStart';
import { ScreenHeader } from './ScreenHeader';

/**
 * Around a screen of the chat. One that a push has opened may have to wait for the chat itself, and at
 * the sign-out the chat ends before its screens do.
 */
export const ChatStart = ({ children }: { children: ReactNode }) => {
  const { isReady, hasFailed, retry } = useChatStart();
  if (isReady) return children;
  return (
    <ScreenFrame>
      <ScreenHeader />
      {hasFailed ? <LoadFailed onReload={retry} /> : <LoadingOverlay />}
    </ScreenFrame>
  );
};
