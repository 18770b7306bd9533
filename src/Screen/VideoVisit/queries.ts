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

const tellOfFailure = ({ patient }: EndedVisit, retry: () => void) =>
  alert(patient ?? translate('common.alert'), translate('VideoVisit.notFinished'), [
    { text: translate('common.close'), style: 'cancel' },
    { text: translate('common.reload'), onPress: retry },
  ]);

/** Whoever else signs in mustn't read the patient's name. */
const isForNextSession = (failure: unknown, { doctor }: EndedVisit) =>
  isExpired(failure) || currentSession()?.userID !== doctor;

/**
 * Records that a visit is finished. A failure is told, wherever the doctor is by then; if his session has
 * ended during the visit, his next one records it.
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
    // The doctor may already be back at the list.
    onSuccess: (_, { id }) => void Promise.all([reloadUpcoming(), reload([VISIT, id])]),
    onError: (failure, visit) => {
      if (!isForNextSession(failure, visit)) tellOfFailure(visit, () => recordEnd(visit));
    },
    onSettled: (_, failure, visit) =>
      attempt('End of a visit', () =>
        failure && isForNextSession(failure, visit)
          ? leftBehind.write(visit.doctor, LEFT + visit.id, JSON.stringify(visit))
          : leftBehind.remove(visit.doctor, LEFT + visit.id),
      ),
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
