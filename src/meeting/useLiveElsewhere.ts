import { useStore } from 'zustand';
import { deviceTurns } from '../platform/media/deviceTurns';
import type { RoomAccess } from './useRoom';

/**
 * A warning if people in another room still see or hear the doctor, since this room may cover that
 * one
 */
export const useLiveElsewhere = (room?: RoomAccess) =>
  useStore(deviceTurns, () => {
    const isOn = (type: 'audio' | 'video') =>
      !!room && deviceTurns.isOnElsewhere(type, room.devices);
    if (isOn('video')) return isOn('audio') ? 'Meeting.liveThere' : 'Meeting.seenThere';
    return isOn('audio') ? 'Meeting.heardThere' : undefined;
  });
