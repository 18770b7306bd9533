import { backEnd } from '../../../api/backEnd';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { showToast } from '../../../utils/showToast';
import { useChange } from '../shared/useChange';

export const isReminded = ({ allow_notify }: CircleSchedule) => allow_notify === 2;

/** In some languages the question is whole without the title. */
const questionFor = ({ title }: CircleSchedule) =>
  `${translate('circle.delschedule').replace(/\s*\?$/, '')} "${title}"?`;

type Done = { onReminder: () => unknown; onDeleted: () => unknown };

/** What a doctor does with a session besides writing it. */
export const useSessionChanges = ({ onReminder, onDeleted }: Done) => {
  const { isBusy, change } = useChange();

  const remove = ({ id }: CircleSchedule) =>
    change(async () => {
      await backEnd().deleteCircleSchedule(id);
      await onDeleted();
    });

  return {
    isBusy,
    /** Says what has become of it, which only the server knows. */
    switchReminder: ({ id, circle_id, title }: CircleSchedule) =>
      change(async () => {
        const session = await backEnd().setCircleScheduleNotify(circle_id, id);
        const done = isReminded(session) ? 'circle.onNoti_ed' : 'circle.offNoti_ed';
        showToast(true, 'success', translate(done), `"${title}"`);
        await onReminder();
      }),
    askToDelete: (session: CircleSchedule) =>
      alert(translate('common.alert'), questionFor(session), [
        { text: translate('common.cancel'), style: 'cancel' },
        {
          text: translate('common.delete'),
          style: 'destructive',
          onPress: () => void remove(session),
        },
      ]),
  };
};
