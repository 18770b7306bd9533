import { Image, Pressable, StyleSheet } from 'react-native';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { navigate } from '../../../navigation/navigationService';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/** A phone can't show a screen while a sheet is still closing. */
const CLOSING_TIME = 100;

const actions = [
  {
    icon: Images.APPT_VIEWDETAIL,
    label: 'components.seeDetail',
    route: 'TelemedicineDetailScreen',
  },
  { icon: Images.APPT_EDIT, label: 'components.edit', route: 'AppointmentEditScreen' },
] as const;

type Props = { apptId?: number; visible: boolean; setVisible: (visible: boolean) => void };

/** What can be done with an appointment of the list. */
export const AppointmentActionSheet = ({ apptId, visible, setVisible }: Props) => {
  const open = (route: (typeof actions)[number]['route']) => {
    if (!apptId) return;
    setVisible(false);
    setTimeout(() => navigate(route, { id: apptId }), CLOSING_TIME);
  };

  return (
    <BottomSheet visible={visible} onClose={() => setVisible(false)}>
      {actions.map(({ icon, label, route }) => (
        <Pressable
          key={route}
          role="button"
          onPress={() => open(route)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Image source={icon} resizeMode="contain" style={styles.icon} />
          <TranslatedText tx={label} style={styles.label} />
        </Pressable>
      ))}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 24,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 24, width: 24 },
  label: { fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
