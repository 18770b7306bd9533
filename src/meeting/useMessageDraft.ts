import { useState } from 'react';
import { useOneAtATime } from '../utils/useOneAtATime';

/**
 * What the doctor writes in a room. It stays until the others have it, and is sent once, however
 * long that takes and whatever is closed meanwhile. `onSend` tells whether they have it.
 */
export const useMessageDraft = (onSend: (text: string) => Promise<boolean>) => {
  const [text, setText] = useState('');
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
