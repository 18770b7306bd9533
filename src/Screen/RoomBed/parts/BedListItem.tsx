/*
 * Draws one bed as a button with its name and room, coloured as free, taken or chosen. Its role
 * depends on `active`: left out, the bed is a plain button; true or false makes it a radio button,
 * so a list with a choice must pass false for the others.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { bedColors } from '../records';

type Props = {
  item: { name: string; name_room: string };
  onPress: () => void;
  /** Nobody can have it; it can be looked at all the same. */
  disabled?: boolean;
  /** Whether it is the chosen one, where one is chosen */
  active?: boolean;
};

/** One of four beds side by side. */
export const BedListItem = ({ item, onPress, disabled, active }: Props) => {
  const t = useText();
  // Joined into one label for screen readers, which can't see the gray of a taken bed. For a bed
  // that isn't disabled the last entry is falsy and gets filtered out.
  const words = [item.name, item.name_room, disabled && t('RoomBedScreen.noFreeTime')];
  return (
    <View style={styles.cell}>
      <Touchable
        role={active === undefined ? 'button' : 'radio'}
        aria-checked={active}
        aria-label={words.filter(Boolean).join(' ')}
        onPress={onPress}
        style={[styles.bed, disabled && styles.taken, active && styles.chosen]}
      >
        <Text
          numberOfLines={3}
          style={[styles.name, disabled && styles.dark, active && styles.white]}
        >
          {item.name}
        </Text>
        <Text
          numberOfLines={2}
          style={[styles.room, disabled && styles.dark, active && styles.white]}
        >
          {item.name_room}
        </Text>
      </Touchable>
    </View>
  );
};

/**
 * Later entries win in a style list, so a bed that is both taken and chosen looks chosen. The
 * fixed height keeps a row even however long the names are, and the border of a taken bed is
 * transparent rather than absent, so its size doesn't change.
 */
const styles = StyleSheet.create({
  cell: { padding: 4 },
  bed: {
    ...bedColors.free,
    alignItems: 'center',
    borderRadius: 12,
    borderWidth: 1,
    gap: 4,
    height: 90,
    justifyContent: 'center',
    padding: 4,
  },
  taken: bedColors.taken,
  chosen: { backgroundColor: Colors.blue_570, borderColor: Colors.blue_570 },
  name: { ...textStyles.link, textAlign: 'center' },
  room: { ...textStyles.caption, textAlign: 'center' },
  dark: { color: Colors.gray_700 },
  white: { color: Colors.white },
});
