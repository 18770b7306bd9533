import type { ReactNode } from 'react';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { LoadFailed } from '../../../../Components/lists/LoadFailed';
import { useChatStart } from '../../useChatStart';

/** For a screen that a link may have opened before the chat itself. */
export const StartedChat = ({ header, children }: { header?: ReactNode; children: ReactNode }) => {
  const { isReady, hasFailed, retry } = useChatStart();
  if (isReady) return children;
  return (
    <>
      {header}
      {hasFailed ? <LoadFailed onReload={retry} /> : <LoadingOverlay />}
    </>
  );
};
