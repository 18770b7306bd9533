import { backEnd } from '../../../api/backEnd';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { thenReload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { tell } from '../../../utils/tell';
import { useCircleChange } from '../shared/useCircleChange';
import { reloadSessions } from './queries';

export const isReminded = ({ allow_notify }: Partial<CircleSchedule>) => allow_notify === 2;

/** In some languages the text already ends with a question mark. */
const questionFor = ({ title }: CircleSchedule) =>
  `${translate('circle.delschedule').replace(/\s*\?$/, '')} "${title}"?`;

/** Switches a session's reminder, and deletes the session. */
export const useSessionChanges = (onDeleted?: () => void) => {
  const { isBusy, change } = useCircleChange({ matter: 'circle.liveSchedule' });

  const remove = ({ id, circle_id }: CircleSchedule) =>
    change(async () => {
      await thenReload(backEnd().deleteCircleSchedule(id).catch(unlessGone), () =>
        reloadSessions(circle_id),
      );
      onDeleted?.();
    });

  return {
    isBusy,
    switchReminder: (session: CircleSchedule) =>
      change(async () => {
        const { id, circle_id, title } = session;
        const wasOn = isReminded(session);
        // The server can only toggle the reminder. If an answer was lost it may have done so
        // already, so read the state first.
        const toggle = async () => {
          const stored = await backEnd().getCircleScheduleDetails(id);
          if (isReminded(stored) === wasOn) await backEnd().setCircleScheduleNotify(circle_id, id);
        };
        await thenReload(toggle(), () => reloadSessions(circle_id, id));
        const done = wasOn ? 'circle.offNoti_ed' : 'circle.onNoti_ed';
        tell(translate(done), { more: `"${title}"` });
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
