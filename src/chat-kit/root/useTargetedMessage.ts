import { useEffect, useState } from 'react';

const SHOWN_FOR = 3000;

/** The message that stands out for a moment after a jump to it. */
export const useTargetedMessage = (first?: string) => {
  const [target, setTarget] = useState({ id: first });
  useEffect(() => {
    if (!target.id) return;
    const timer = setTimeout(() => setTarget({ id: undefined }), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [target]);
  const [setTargetedMessage] = useState(() => (id: string) => setTarget({ id }));
  return { targetedMessage: target.id, setTargetedMessage };
};
