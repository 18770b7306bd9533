import { useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { UPCOMING } from '../Telemedicine/queries';
import { finishedVisit } from './records';

/** Records that the examination is finished. A failure is told, wherever the doctor is by then. */
export const useFinishVisit = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (id: number) => {
      // The whole record goes back, so it is read now: a colleague may have written into it.
      const finished = finishedVisit(await backEnd().getPatientVisits(id));
      if (finished) await backEnd().postPatientVisits(id, finished);
    },
    // The doctor may look at the list already.
    onSuccess: () => void cache.invalidateQueries({ queryKey: [UPCOMING] }),
    onError: () => alert(translate('common.alert'), translate('VideoVisit.notFinished')),
  });
};
