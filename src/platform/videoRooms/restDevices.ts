import { deviceTurns } from '../media/deviceTurns';
import { followBackground } from './followBackground';
import type { OwnTracks } from './OwnTracks';

/**
 * Switches the microphone off during a phone call and the camera off while the app is in the
 * background. Returns a function that ends this.
 */
export const restDevices = (own: OwnTracks) => {
  // This also settles which room has the devices.
  const followTurns = () => own.rest('audio', deviceTurns.isOnPhone());
  followTurns();
  const endings = [
    deviceTurns.subscribe(followTurns),
    followBackground((isAway) => own.rest('video', isAway)),
  ];
  return () => {
    for (const end of endings) end();
  };
};
