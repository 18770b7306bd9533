import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';
import { useVisitEntry } from '../../VideoVisit/shared/useVisitEntry';

/** The way from an appointment's card to its patient. */
export const useJoinCall = () => {
  const screen = useOwnScreen();
  return useVisitEntry(({ person, person_id, room_call }) => {
    if (!person?.user?.id || !person_id) return showAlert('common.alertContent.alertPatient');
    // If the doctor has gone back meanwhile, don't switch on his camera.
    if (!room_call || !screen.isInFront()) return;
    screen.navigate('MainScreen2', {
      patientDetail: person,
      roomDetail: room_call,
      is_meeting: true,
      isVideoEnabled: true,
      isAudioEnabled: true,
    });
  });
};
