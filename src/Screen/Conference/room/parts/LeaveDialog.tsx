/*
 * Asks the doctor, by way of RoomDialog, whether he really wants to leave; it holds no state, so
 * the caller decides through visible when it opens and does the leaving in onLeave.
 */
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { RoomDialog } from './RoomDialog';

type Props = { visible: boolean; onClose: () => void; onLeave: () => void };

export const LeaveDialog = ({ visible, onClose, onLeave }: Props) => {
  const t = useText();
  return (
    <RoomDialog
      isFinal
      visible={visible}
      onClose={onClose}
      onConfirm={onLeave}
      picture={Images.LOGOUT}
      title={t('VideoConference.leave')}
      text={t('VideoConference.leaveMess')}
      closeLabel={t('VideoConference.endNo')}
      confirmLabel={t('VideoConference.leave')}
    />
  );
};
