/*
 * Takes a doctor from a press on an appointment to its video call. `join` checks that there is a
 * patient, asks for the devices while the appointment is read again, and calls `enter` with the
 * fresh appointment. After each wait it looks whether its screen is still in front, and stops
 * quietly if not. `isJoining` spans the whole attempt, while `isRefused` outlives it until
 * `closeRefusal` or the next answer about the devices.
 */
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Appointment } from '../../../api/records/appointments';
import type { Person } from '../../../api/records/patients';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { Access } from '../../../platform/permissions/callAccess';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { alert } from '../../../utils/alert';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { withTimeout } from '../../../utils/withTimeout';
import { appointmentQuery } from '../../Telemedicine/queries';
import { timeText } from '../../Telemedicine/records';

const tellOfMissing = ({ camera, microphone }: { camera: Access; microphone: Access }) => {
  // A device that is there yields `false` and is filtered out, so the list holds just the names of
  // missing ones.
  const missing = [
    camera === 'unavailable' && translate('utils.camera'),
    microphone === 'unavailable' && translate('utils.micro'),
  ].filter((name) => name !== false);
  if (missing.length === 0) return;
  // The translated "and" is trimmed first, so exactly one space stands on either side of it,
  // whatever spaces the translation has.
  const devices = missing.join(` ${translate('utils.and').trim()} `);
  alert(translate('common.alert'), `${devices} ${translate('utils.alertDevice').trim()}`, [
    { text: translate('CircleDetail.goBack') },
  ]);
};

/** In milliseconds */
const JUST_READ = 3000;
const PATIENCE = 1000;

/** As it stands now: the patient may have cancelled or moved it since the doctor opened it. */
const readAnew = async (cache: QueryClient, known: Appointment) => {
  try {
    // An answer less than three seconds old is taken from the cache. A failed read isn't repeated,
    // since the doctor is waiting and `known` can stand in.
    const query = { ...appointmentQuery(known.id), staleTime: JUST_READ, retry: false };
    return await withTimeout(PATIENCE, cache.fetchQuery(query));
  } catch {
    // The visit itself needs other servers, which may well answer.
    return known;
  }
};

/**
 * The way into an appointment's video call: `enter` comes once the phone allows its devices. If the
 * doctor has gone on to another patient meanwhile, nothing comes: he would take it for that one's.
 */
export const useVisitEntry = (enter: (appointment: Appointment, person: Person) => unknown) => {
  const screen = useOwnScreen();
  const cache = useQueryClient();
  const [isJoining, setJoining] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const join = useOneAtATime(async (appointment: Appointment) => {
    const { person, person_id } = appointment;
    if (!person?.user?.id || !person_id) return showAlert('common.alertContent.alertPatient');
    setJoining(true);
    // Started before the devices are asked for, so both waits overlap. `readAnew` catches its own
    // failures, so the early returns below leave no unhandled rejection behind.
    const present = readAnew(cache, appointment);
    try {
      const devices = await videoAccess.request();
      if (!screen.isInFront()) return;
      const answers = Object.values(devices);
      // 'unavailable' is no refusal: with a blocked camera and no microphone, `isRefused` is set
      // and `tellOfMissing` names just the microphone. If all is granted, an earlier refusal is
      // cleared here.
      setRefused(answers.some((answer) => answer === 'blocked' || answer === 'denied'));
      tellOfMissing(devices);
      if (answers.some((answer) => answer !== 'granted')) return;
      const current = await present;
      if (!screen.isInFront()) return;
      // A failed read gives the known appointment, so an empty value means that the read itself
      // came back with none.
      if (!current) return showAlert('TelemedicineDetailScreen.gone');
      // A changed time is told but doesn't stop the call, which goes on with the appointment as it
      // is now.
      const time = timeText(current);
      if (time !== timeText(appointment))
        tell(translate('TelemedicineDetailScreen.moved', { time }));
      await enter(current, person);
    } catch (failure) {
      if (!screen.isInFront()) return;
      tellFailure(failure, () => tell(translate('common.unknownErrorMessage')));
    } finally {
      // Runs after the early returns in the `try`, too, so `isJoining` can't stay set.
      setJoining(false);
    }
  });

  return { join, isJoining, isRefused, closeRefusal: () => setRefused(false) };
};
