import type { CircleSchedule } from '../../../../api/records/liveStreams';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { isReminded, type useSessionChanges } from '../useSessionChanges';

type Props = {
  session: CircleSchedule;
  /** He may change it. */
  isOwn: boolean;
  changes: ReturnType<typeof useSessionChanges>;
  onClose: () => void;
};

export const SessionMenu = ({ session, isOwn, changes, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  const { id: schedule_id, circle_id, title } = session;
  const closing = (run: () => unknown) => () => {
    onClose();
    void run();
  };
  return (
    <BottomSheet visible onClose={onClose} label={title}>
      <MenuEntry
        icon={Images.QA_NOTIFICATION}
        tx={isReminded(session) ? 'circle.offNoti' : 'circle.onNoti'}
        onPress={closing(() => changes.switchReminder(session))}
      />
      {isOwn ? (
        <>
          <MenuEntry
            icon={Images.QA_EDIT}
            tx="circle.edit"
            onPress={closing(() => navigate('CreateSchedule', { circle_id, schedule_id }))}
          />
          <MenuEntry
            icon={Images.QA_TRASH}
            tx="circle.del"
            color={Colors.error}
            onPress={closing(() => changes.askToDelete(session))}
          />
        </>
      ) : null}
    </BottomSheet>
  );
};
