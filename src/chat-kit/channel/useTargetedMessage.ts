import { useEffect, useState } from 'react';

const SHOWN_FOR = 3000;

/** The message that stands out for a moment after a jump to it. Each jump is another record. */
export const useTargetedMessage = (first?: string) => {
  const [targetedMessage, setTarget] = useState<{ id?: string }>({ id: first });
  useEffect(() => {
    if (!targetedMessage.id) return;
    const timer = setTimeout(() => setTarget({}), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [targetedMessage]);
  const [setTargetedMessage] = useState(() => (id: string) => setTarget({ id }));
  return { targetedMessage, setTargetedMessage };
};
