import { useCallback, useEffect, useState } from 'react';
import type { ChatRequestError } from '../../platform/chat/records';
import { showAlert } from '../../utils/showAlert';
import { useIsShown } from '../../utils/useIsShown';
import type { Place } from './useMessagePages';

const SHOWN_FOR = 3000;

/**
 * The message that is highlighted for a moment after a jump to it, or when the list starts at it.
 * Each jump gives a new object, after `bring` has loaded the message.
 */
export const useTargetedMessage = (bring: (id: string) => Promise<unknown>, place?: Place) => {
  const [targetedMessage, setTarget] = useState<{ id?: string }>({});
  const [start, setStart] = useState(place);
  if (start !== place) {
    setStart(place);
    setTarget({ id: place?.id });
  }
  useEffect(() => {
    if (!targetedMessage.id) return;
    const timer = setTimeout(() => setTarget({}), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [targetedMessage]);

  const isShown = useIsShown();
  const goToMessage = useCallback(
    async (id: string) => {
      try {
        await bring(id);
        setTarget({ id });
      } catch (failure) {
        if (!isShown.current) return;
        const isRefused = !!(failure as ChatRequestError).response;
        showAlert(isRefused ? 'Channel.notFound' : 'utils.alertConnection');
      }
    },
    [bring, isShown],
  );
  return { targetedMessage, goToMessage };
};
