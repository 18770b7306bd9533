import { callsOnScreen } from '../calls/callsOnScreen';
import { isOnPhone } from '../calls/isOnPhone';
import { deviceTurns } from './deviceTurns';
import { followBackground } from './followBackground';
import type { OwnTracks } from './OwnTracks';

/**
 * Switches the microphone off during a phone call and the camera off while the app is in the
 * background. Returns a function that ends this.
 */
export const restDevices = (own: OwnTracks) => {
  const followCalls = () => own.rest('audio', isOnPhone(callsOnScreen.getState()));
  followCalls();
  const endings = [
    callsOnScreen.subscribe(followCalls),
    followBackground((isAway) => own.rest('video', isAway)),
    deviceTurns.subscribe(() => own.settle()),
  ];
  return () => {
    for (const end of endings) end();
  };
};
