import { useEffect, useEffectEvent } from 'react';
import { type CallInStrip, callStrip } from '../callStrip';

/** A talk that runs on while the doctor works in the app: it stands in the strip above the screens. */
export const ShrunkCall = ({ name, since, onOpen }: CallInStrip) => {
  const open = useEffectEvent(onOpen);
  useEffect(() => {
    callStrip.setState({ name, since, onOpen: () => open() }, true);
    return () => callStrip.setState(undefined, true);
  }, [name, since]);
  return null;
};
