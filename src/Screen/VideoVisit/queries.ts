import { useMutation, useQuery } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { queryClient } from '../../utils/queryClient';
import { finishedVisit } from './records';

const visitQuery = (id = 0) => ({
  queryKey: ['patientVisit', id],
  queryFn: () => backEnd().getPatientVisits(id),
});

/** Has the record at hand for when the visit ends. */
export const useVisitRecord = (id?: number) => {
  useQuery({ ...visitQuery(id), enabled: !!id });
};

/** The record that was read when the visit began, or is read now where that failed. */
const visitRecord = (id: number) =>
  queryClient.fetchQuery({
    ...visitQuery(id),
    staleTime: Number.POSITIVE_INFINITY,
    networkMode: 'always',
    retry: false,
  });

/** Records that the examination is finished. A failure is told, wherever the doctor is by then. */
export const useFinishVisit = () =>
  useMutation({
    mutationFn: async (id: number) => {
      const finished = finishedVisit(await visitRecord(id));
      if (finished) await backEnd().postPatientVisits(id, finished);
    },
    onError: () => alert(translate('common.alert'), translate('VideoVisit.notFinished')),
  });
