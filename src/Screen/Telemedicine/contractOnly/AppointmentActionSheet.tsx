/*
 * Offers two ways on from an appointment in the list, its details or its editing, and passes the
 * id to the screen that is opened. Visibility belongs to the parent, which gets the wish to close
 * through `onClose`.
 */
import { MenuSheet } from '../../../Components/dialogs/MenuSheet';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

type Props = { apptId?: number; visible: boolean; onClose: () => void };

/** What can be done with an appointment of the list. */
export const AppointmentActionSheet = ({ apptId: id, visible, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <MenuSheet
      visible={visible}
      onClose={onClose}
      entries={[
        {
          icon: Images.APPT_VIEWDETAIL,
          tx: 'components.seeDetail',
          // Without an id, as when no appointment is selected yet, pressing the entry doesn't
          // navigate.
          onPress: () => id && navigate('TelemedicineDetailScreen', { id }),
        },
        {
          icon: Images.APPT_EDIT,
          tx: 'components.edit',
          onPress: () => id && navigate('AppointmentEditScreen', { id }),
        },
      ]}
    />
  );
};
