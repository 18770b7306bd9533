import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

type Props = {
  isChecked: boolean;
  onCheck: (isChecked: boolean) => void;
  /** For a screen reader; shown beside the box when `isShown` */
  label: string;
  isShown?: boolean;
};

export const CheckBox = ({ isChecked, onCheck, label, isShown }: Props) => (
  <Pressable
    role="checkbox"
    aria-checked={isChecked}
    aria-label={label}
    onPress={() => onCheck(!isChecked)}
    style={styles.row}
  >
    <Image source={isChecked ? Images.SQUARE_CHECKED : Images.SQUARE_CHECK} style={styles.box} />
    {isShown ? <Text style={styles.label}>{label}</Text> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44, paddingRight: 8 },
  box: { height: 24, width: 24 },
  label: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
