import { useState } from 'react';
import { useDraft } from '../session/useDraft';
import { useOneAtATime } from '../utils/useOneAtATime';

/**
 * The message that the doctor is typing in a room. It stays until the others have it, and a double
 * tap sends it once. With a `roomId` it also survives an expired session. `onSend` resolves with
 * whether the others have it.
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
