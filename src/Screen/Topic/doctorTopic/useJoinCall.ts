/*
 * Takes a doctor from an appointment into its video call. Joining first requests camera and
 * microphone, then sorts the answers: a refusal sets a flag for the caller to show, a missing
 * device brings up an alert, and only two grants lead on to the call screen. The joining flag
 * covers the whole attempt and is taken back however it ends.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Appointment } from '../../../api/records/appointments';
import { translate } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import type { Access } from '../../../platform/permissions/callAccess';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { alert } from '../../../utils/alert';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';

type Devices = { camera: Access; microphone: Access };

/**
 * Names only the devices that are unavailable; refused ones are left to isRefused. With just the
 * camera missing the text starts with its name, with both missing the two names are joined by the
 * word for "and".
 */
const tellOfMissing = ({ camera, microphone }: Devices) => {
  const missing = [
    camera === 'unavailable' && translate('utils.camera'),
    microphone === 'unavailable' && translate('utils.micro'),
  ].filter((name) => name !== false);
  if (missing.length === 0) return;
  const devices = missing.join(` ${translate('utils.and').trim()} `);
  alert(translate('common.alert'), `${devices} ${translate('utils.alertDevice').trim()}`, [
    { text: translate('CircleDetail.goBack'), style: 'cancel' },
  ]);
};

/** The way from an appointment's card to its patient, past the phone's permissions. */
export const useJoinCall = () => {
  const navigation = useNavigation();
  const [isJoining, setJoining] = useState(false);
  const [isRefused, setRefused] = useState(false);

  // Without a patient's id the doctor gets an alert. Without a room, or once the screen has lost
  // focus, nothing happens.
  const enter = ({ person, person_id, room_call }: Appointment) => {
    if (!person?.user?.id || !person_id) return showAlert('common.alertContent.alertPatient');
    // Who has gone back meanwhile doesn't want to stand before the camera.
    if (!room_call || !navigation.isFocused()) return;
    navigate('MainScreen2', {
      patientDetail: person,
      roomDetail: room_call,
      is_meeting: true,
      isVideoEnabled: true,
      isAudioEnabled: true,
    });
  };

  const join = useOneAtATime(async (appointment: Appointment) => {
    setJoining(true);
    try {
      const devices = await videoAccess.request();
      const answers = Object.values(devices);
      // Written on each attempt, so a grant also clears an earlier refusal. Camera granted and
      // microphone denied gives true here, and the check below then keeps the call closed.
      setRefused(answers.some((answer) => answer === 'blocked' || answer === 'denied'));
      tellOfMissing(devices);
      if (answers.every((answer) => answer === 'granted')) enter(appointment);
    } catch {
      showAlert('common.unknownErrorMessage');
    } finally {
      setJoining(false);
    }
  });

  return { join, isJoining, isRefused, closeRefusal: () => setRefused(false) };
};
