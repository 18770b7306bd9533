import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text } from 'react-native';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

export type StayAction = 'move' | 'times' | 'cancel';

type Action = { name: StayAction; icon: ImageSourcePropType; text: string; color?: string };

const actions: Action[] = [
  { name: 'move', icon: Images.SWITCH_BED, text: 'Chuyển giường' },
  { name: 'times', icon: Images.EDIT_ALT, text: 'Điều chỉnh Thời gian Vào - Ra' },
  { name: 'cancel', icon: Images.TRASH_CAN, text: 'Hủy lịch xếp giường', color: '#E54545' },
];

/** A phone can't show a sheet while another one is still closing. */
const CLOSING_TIME = 100;

type Props = {
  visible: boolean;
  label: string;
  onClose: () => void;
  onChoose: (action: StayAction) => void;
};

/** What can be done with a running stay. */
export const StayMenu = ({ visible, label, onClose, onChoose }: Props) => {
  const choose = (name: StayAction) => {
    onClose();
    setTimeout(() => onChoose(name), CLOSING_TIME);
  };

  return (
    <BottomSheet visible={visible} onClose={onClose} label={label}>
      {actions.map(({ name, icon, text, color }) => (
        <Pressable
          key={name}
          role="button"
          onPress={() => choose(name)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Image
            source={icon}
            tintColor={color ?? Colors.neutral_60}
            resizeMode="contain"
            style={styles.icon}
          />
          <Text style={[styles.text, color && { color }]}>{text}</Text>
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
    minHeight: 52,
    paddingHorizontal: 20,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 24, width: 24 },
  text: { color: Colors.neutral_90, fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
