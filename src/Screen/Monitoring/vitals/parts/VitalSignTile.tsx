import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { readingText, type VitalSign } from '../records';

const NONE = '--';

type Props = { item: VitalSign; onOpen: () => void; onAdd: () => void };

/** The latest value of a sign, with a way to its history and one to add the next. */
export const VitalSignTile = ({ item: { name, value, unit }, onOpen, onAdd }: Props) => {
  const t = useText();
  return (
    <View style={styles.tile}>
      <Pressable
        role="button"
        onPress={onOpen}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <Text style={styles.name}>{name || NONE}</Text>
        <Text style={styles.value}>{value ? readingText(value) : NONE}</Text>
        <Text style={styles.unit}>{unit || NONE}</Text>
      </Pressable>
      <IconButton
        icon={Images.ADD_BLUE}
        label={`${t('common.add')}: ${name}`}
        onPress={onAdd}
        style={styles.add}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  /** Two side by side, unless the window is too narrow for a whole blood pressure. */
  tile: { flexBasis: '50%', minWidth: 150, padding: 6 },
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    gap: 8,
    padding: 16,
  },
  pressed: { opacity: 0.6 },
  name: {
    color: Colors.gray_2,
    fontFamily: FontPicker.bold,
    fontSize: normalize(14),
    marginRight: 28,
  },
  value: { color: getColor('main-color'), fontFamily: FontPicker.bold, fontSize: normalize(28) },
  unit: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
  add: { height: 44, position: 'absolute', right: 10, top: 10, width: 44 },
});
