import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import type { Appointment } from '../../api/records/appointments';
import { reload } from '../../api/reload';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { APPOINTMENT, reloadUpcoming, VISIT } from '../Telemedicine/queries';
import { finishedVisit } from './records';

/** Whose visit it is, by the appointment from which the doctor came */
const patientOf = (cache: QueryClient, visitId: number) =>
  cache
    .getQueriesData<Appointment>({ queryKey: [APPOINTMENT] })
    .find(([, known]) => known?.appt_patient_visit?.id === visitId)?.[1]?.person?.name;

/** Records that the examination is finished. A failure is told, wherever the doctor is by then. */
export const useFinishVisit = () => {
  const cache = useQueryClient();
  const { mutate: finishVisit } = useMutation({
    mutationFn: async (id: number) => {
      // The back end takes only the whole record, so load it now: a colleague may have changed it.
      const finished = finishedVisit(await backEnd().getPatientVisits(id));
      if (finished) await backEnd().postPatientVisits(id, finished);
    },
    // The doctor may already be back at the list.
    onSuccess: (_, id) => void Promise.all([reloadUpcoming(), reload([VISIT, id])]),
    onError: (_, id) => {
      const title = patientOf(cache, id) ?? translate('common.alert');
      alert(title, translate('VideoVisit.notFinished'), [
        { text: translate('common.close'), style: 'cancel' },
        { text: translate('common.reload'), onPress: () => finishVisit(id) },
      ]);
    },
  });
  return finishVisit;
};
