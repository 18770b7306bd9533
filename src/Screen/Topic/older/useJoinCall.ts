/*
 * Gives `useVisitEntry` the step that opens `MainScreen2` as a meeting, with the appointment's
 * room, the patient, and video and audio on.
 */
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useVisitEntry } from '../../VideoVisit/shared/useVisitEntry';

/** The way from an appointment's card to its patient. */
export const useJoinCall = () => {
  const screen = useOwnScreen();
  return useVisitEntry(({ room_call }, person) => {
    // An appointment without a room leads nowhere.
    if (!room_call) return;
    screen.navigate('MainScreen2', {
      patientDetail: person,
      roomDetail: room_call,
      is_meeting: true,
      isVideoEnabled: true,
      isAudioEnabled: true,
    });
  });
};
