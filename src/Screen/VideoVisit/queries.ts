import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { backEnd } from '../../api/backEnd';
import { isExpired } from '../../api/isExpired';
import type { Appointment } from '../../api/records/appointments';
import { reload } from '../../api/reload';
import { unlessGone } from '../../api/unlessGone';
import { useScreenQuery } from '../../api/useScreenQuery';
import { translate } from '../../i18n/i18n';
import { attempt } from '../../session/attempt';
import { currentSession } from '../../session/currentSession';
import { leftBehind } from '../../session/leftBehind';
import { useSession } from '../../session/useSession';
import { alert } from '../../utils/alert';
import { APPOINTMENT, appointmentQuery, reloadUpcoming, VISIT } from '../Telemedicine/queries';
import { finishedVisit } from './records';

/** The appointment from which the doctor came */
const appointmentOf = (cache: QueryClient, visitId: number) =>
  cache
    .getQueriesData<Appointment>({ queryKey: [APPOINTMENT] })
    .find(([, known]) => known?.appt_patient_visit?.id === visitId)?.[1];

/** A visit's appointment as it was when the doctor came in, and as it is now: null once cancelled. */
export const useAwaitedVisit = (visitId = 0) => {
  const cache = useQueryClient();
  const [entered] = useState(() => appointmentOf(cache, visitId));
  const { data: present } = useScreenQuery({
    ...appointmentQuery(entered?.id ?? 0),
    enabled: !!entered,
  });
  return { entered, present };
};

/** A mother may sit before the camera for her child. */
export const useVisitPatient = (visitId = 0) => {
  const cache = useQueryClient();
  return useState(() => appointmentOf(cache, visitId)?.person?.name)[0];
};

type EndedVisit = { id: number; doctor: number; patient?: string };

const LEFT = 'visit ';

const inStorage = {
  note: (visit: EndedVisit) =>
    attempt('End of a visit', () =>
      leftBehind.write(visit.doctor, LEFT + visit.id, JSON.stringify(visit)),
    ),
  drop: ({ doctor, id }: EndedVisit) =>
    attempt('End of a visit', () => leftBehind.remove(doctor, LEFT + id)),
};

const tellOfFailure = (visit: EndedVisit, retry: () => void) =>
  alert(visit.patient ?? translate('common.alert'), translate('VideoVisit.notFinished'), [
    {
      text: translate('common.close'),
      style: 'cancel',
      onPress: () => void inStorage.drop(visit),
    },
    { text: translate('common.reload'), onPress: retry },
  ]);

/** Whoever else signs in mustn't read the patient's name. */
const isForNextSession = (failure: unknown, { doctor }: EndedVisit) =>
  isExpired(failure) || currentSession()?.userID !== doctor;

/**
 * Records that a visit is finished. A failure is told, wherever the doctor is by then. If his session ends
 * before that, or the phone ends the app, it is recorded when he is back.
 */
const useRecordEnd = () => {
  const { mutate: recordEnd } = useMutation({
    mutationFn: async ({ id }: EndedVisit) => {
      // The back end takes only the whole record, so load it now: a colleague may have changed it.
      const visit = await backEnd().getPatientVisits(id).catch(unlessGone);
      // Nothing is left to finish if the patient has cancelled meanwhile.
      const finished = visit && finishedVisit(visit);
      if (finished) await backEnd().postPatientVisits(id, finished);
    },
    // Not waited for: the patient's visit ends now.
    onMutate: (visit) => ({ noted: inStorage.note(visit) }),
    onSuccess: (_, visit, { noted }) => {
      void noted.then(() => inStorage.drop(visit));
      // The doctor may already be back at the list.
      void Promise.all([reloadUpcoming(), reload([VISIT, visit.id])]);
    },
    onError: (failure, visit) => {
      // His own sign-out has deleted the note.
      if (isForNextSession(failure, visit)) void inStorage.note(visit);
      else tellOfFailure(visit, () => recordEnd(visit));
    },
  });
  return recordEnd;
};

export const useFinishVisit = () => {
  const cache = useQueryClient();
  const doctor = useSession()?.userID ?? 0;
  const recordEnd = useRecordEnd();
  return (id: number) => recordEnd({ id, doctor, patient: appointmentOf(cache, id)?.person?.name });
};

/** Records the ends of visits that an expired session has left. */
export const useEndsLeftBehind = () => {
  const doctor = useSession()?.userID;
  const recordEnd = useRecordEnd();
  useEffect(() => {
    if (!doctor) return;
    void attempt('Ends of visits', async () => {
      for (const visit of await leftBehind.readAll(doctor, LEFT)) recordEnd(JSON.parse(visit));
    });
  }, [doctor, recordEnd]);
};
