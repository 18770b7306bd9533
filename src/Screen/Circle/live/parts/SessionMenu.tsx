/*
 * Shows the menu of one session: switching its reminder and, for those who may change the session,
 * editing and deleting it. Reminder and deletion are left to the changes object from the caller,
 * while editing opens the CreateSchedule screen with the ids of the circle and the session.
 */
import type { CircleSchedule } from '../../../../api/records/liveStreams';
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { isReminded, type useSessionChanges } from '../useSessionChanges';

type Props = {
  session: CircleSchedule;
  /** He may change it. */
  isOwn: boolean;
  /**
   * Passed in rather than created here, so the actions live in the component that opens the menu
   * and not in the menu.
   */
  changes: ReturnType<typeof useSessionChanges>;
  onClose: () => void;
};

export const SessionMenu = ({ session, isOwn, changes, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  const { id: schedule_id, circle_id, title } = session;
  return (
    <MenuSheet
      onClose={onClose}
      label={title}
      entries={[
        {
          icon: Images.QA_NOTIFICATION,
          tx: isReminded(session) ? 'circle.offNoti' : 'circle.onNoti',
          onPress: () => void changes.switchReminder(session),
        },
        isOwn && {
          icon: Images.QA_EDIT,
          tx: 'circle.edit',
          onPress: () => navigate('CreateSchedule', { circle_id, schedule_id }),
        },
        isOwn && {
          icon: Images.QA_TRASH,
          tx: 'circle.del',
          color: Colors.error,
          onPress: () => void changes.askToDelete(session),
        },
      ]}
    />
  );
};
