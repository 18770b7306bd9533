import { useStore } from 'zustand';
import { deviceTurns } from '../platform/videoRooms/deviceTurns';
import type { RoomAccess } from './useRoom';

/** What those in another room, which this one may cover, have of the doctor meanwhile */
export const useLiveElsewhere = (room?: RoomAccess) =>
  useStore(deviceTurns, () => {
    const isOn = (type: 'audio' | 'video') =>
      !!room && deviceTurns.isOnElsewhere(type, room.devices);
    if (isOn('video')) return isOn('audio') ? 'Meeting.liveThere' : 'Meeting.seenThere';
    return isOn('audio') ? 'Meeting.heardThere' : undefined;
  });
