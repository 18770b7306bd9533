import { useEffect, useEffectEvent } from 'react';
import { type SmallCall, smallCall } from '../smallCall';

/** A talk that runs on while the doctor works in the app: it stands in the strip above the screens. */
export const ShrunkCall = ({ name, since, onOpen }: SmallCall) => {
  const open = useEffectEvent(onOpen);
  useEffect(() => {
    smallCall.setState({ name, since, onOpen: () => open() }, true);
    return () => smallCall.setState(undefined, true);
  }, [name, since]);
  return null;
};
