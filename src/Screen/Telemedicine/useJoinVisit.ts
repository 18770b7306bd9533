import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Appointment } from '../../api/records/appointments';
import { bodyOf, isNetworkFailure, request } from '../../api/request';
import { translate } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import type { Access } from '../../platform/permissions/callAccess';
import { videoAccess } from '../../platform/permissions/videoAccess';
import { alert } from '../../utils/alert';
import { showAlert } from '../../utils/showAlert';
import { showToast } from '../../utils/showToast';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { logVisitEvent } from './logVisitEvent';

type Devices = { camera: Access; microphone: Access };

const tellOfMissing = ({ camera, microphone }: Devices) => {
  const missing = [
    camera === 'unavailable' && translate('utils.camera'),
    microphone === 'unavailable' && translate('utils.micro'),
  ].filter(Boolean);
  if (missing.length === 0) return;
  const text = missing.join(translate('utils.and')) + translate('utils.alertDevice');
  alert(translate('common.alert'), text, [{ text: translate('CircleDetail.goBack') }]);
};

const doctorCode = async ({ room_call }: Appointment) => {
  const codes = bodyOf(await request().getRoomCode(room_call?.room100ms_id ?? '')).data;
  return codes.find(({ role }) => role === 'doctor')?.code;
};

/** The way into the video visit: past the phone's permissions, with the doctor's own room code. */
export const useJoinVisit = () => {
  const navigation = useNavigation();
  const [isJoining, setJoining] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const enter = async (appointment: Appointment) => {
    const { person, person_id, doctor, appt_patient_visit } = appointment;
    if (!person?.user?.id || !person_id) return showAlert('common.alertContent.alertPatient');
    const room_code = await doctorCode(appointment);
    // Who has gone back meanwhile doesn't want to stand before the camera.
    if (!room_code || !navigation.isFocused()) return;
    navigate('MeetingCall', { room_code, username: doctor.name, id: appt_patient_visit?.id });
  };

  const join = useOneAtATime(async (appointment: Appointment) => {
    logVisitEvent('Join TeleRoom', appointment);
    setJoining(true);
    try {
      const devices = await videoAccess.request();
      const answers = Object.values(devices);
      setRefused(answers.some((answer) => answer === 'blocked' || answer === 'denied'));
      tellOfMissing(devices);
      if (answers.every((answer) => answer === 'granted')) await enter(appointment);
    } catch (failure) {
      // The request layer has told of a lost network already.
      if (!isNetworkFailure(failure))
        showToast(true, 'error', translate('common.unknownErrorMessage'));
    } finally {
      setJoining(false);
    }
  });

  return { join, isJoining, isRefused, closeRefusal: () => setRefused(false) };
};
