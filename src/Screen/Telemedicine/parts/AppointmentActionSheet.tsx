/*
 * Opens a menu for one appointment of a list, with entries to see its details or to edit it. The
 * caller owns both the visibility and the choice of appointment.
 */
import { MenuSheet } from '../../../Components/dialogs/MenuSheet';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

type Props = { apptId?: number; visible: boolean; setVisible: (visible: boolean) => void };

/** What can be done with an appointment of the list. */
export const AppointmentActionSheet = ({ apptId: id, visible, setVisible }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <MenuSheet
      visible={visible}
      onClose={() => setVisible(false)}
      entries={[
        {
          icon: Images.APPT_VIEWDETAIL,
          tx: 'components.seeDetail',
          // The id may be undefined while no appointment is chosen; the press then navigates
          // nowhere.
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
