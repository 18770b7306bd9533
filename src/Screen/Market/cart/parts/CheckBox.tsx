import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';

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
    {isShown ? <Text style={textStyles.strong}>{label}</Text> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44, paddingRight: 8 },
  box: { height: 24, width: 24 },
});
