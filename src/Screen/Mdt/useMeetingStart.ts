/*
 * Keeps the choice of camera and microphone made before a meeting, both on at first, and hands it
 * over when the doctor goes in. `start` writes the meeting and the choice into the store with
 * `visible` set, then leaves the screen.
 */
import { useState } from 'react';
import type { Devices } from '../../meeting/DeviceChoice';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { updateDataMeet } from '../../store/actions';
import type { MeetInfo } from '../../store/records';
import { store, useAppSelector } from '../../store/store';

type Meeting = Pick<MeetInfo, 'roomDetail' | 'selectDate' | 'is_meeting' | 'room100ms_id'>;

/** With which devices the doctor goes into a meeting, and the way in from the screen before it */
export const useMeetingStart = () => {
  const screen = useOwnScreen();
  const [devices, setDevices] = useState<Devices>({ video: true, audio: true });
  // True while the store holds a meeting whose room has an id.
  const isElsewhere = useAppSelector((state) => !!state.meetReducer.meetInfo.roomDetail?.id);

  const start = (meeting: Meeting) => {
    const choice = { isVideoEnabled: devices.video, isAudioEnabled: devices.audio };
    store.dispatch(updateDataMeet({ ...meeting, ...choice, visible: true }));
    screen.goBack();
  };

  return { devices, setDevices, isElsewhere, start };
};
