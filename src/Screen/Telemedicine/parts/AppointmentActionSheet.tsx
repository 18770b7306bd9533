import { MenuEntry } from '../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

type Props = { apptId?: number; visible: boolean; setVisible: (visible: boolean) => void };

/** What can be done with an appointment of the list. */
export const AppointmentActionSheet = ({ apptId, visible, setVisible }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const open = (route: 'TelemedicineDetailScreen' | 'AppointmentEditScreen') => () => {
    if (!apptId) return;
    setVisible(false);
    navigate(route, { id: apptId });
  };

  return (
    <BottomSheet visible={visible} onClose={() => setVisible(false)} label={t('Topic.options')}>
      <MenuEntry
        icon={Images.APPT_VIEWDETAIL}
        tx="components.seeDetail"
        onPress={open('TelemedicineDetailScreen')}
      />
      <MenuEntry
        icon={Images.APPT_EDIT}
        tx="components.edit"
        onPress={open('AppointmentEditScreen')}
      />
    </BottomSheet>
  );
};
