import { useState } from 'react';
import { useDraft } from '../session/useDraft';
import { useOneAtATime } from '../utils/useOneAtATime';

/**
 * What the doctor writes in a room. It stays until the others have it, and is sent once, however
 * long that takes and whatever is closed meanwhile: with a `roomId` also his session. `onSend` tells
 * whether they have it.
 */
export const useMessageDraft = (
  roomId: string | undefined,
  onSend: (text: string) => Promise<boolean>,
) => {
  const [text, setText] = useDraft(roomId && `message in room ${roomId}`, '');
  const [state, setState] = useState<'sending' | 'failed'>();
  return {
    text,
    setText,
    isSending: state === 'sending',
    hasFailed: state === 'failed',
    send: useOneAtATime(async () => {
      setState('sending');
      const arrived = await onSend(text.trim());
      setState(arrived ? undefined : 'failed');
      if (arrived) setText((written) => (written === text ? '' : written));
    }),
  };
};

export type MessageDraft = ReturnType<typeof useMessageDraft>;
