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

const enter = async ({ person, person_id, doctor, room_call, appt_patient_visit }: Appointment) => {
  if (!person?.user?.id || !person_id) return showAlert('common.alertContent.alertPatient');
  const codes = bodyOf(await request().getRoomCode(room_call?.room100ms_id ?? '')).data;
  const own = codes.find(({ role }) => role === 'doctor');
  if (!own) return;
  navigate('MeetingCall', {
    room_code: own.code,
    username: doctor.name,
    id: appt_patient_visit?.id,
  });
};

/** The way into the video visit: past the phone's permissions, with the doctor's own room code. */
export const useJoinVisit = () => {
  const [isJoining, setJoining] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const join = useOneAtATime(async (appointment: Appointment) => {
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
