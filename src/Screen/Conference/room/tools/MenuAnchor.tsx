/*
 * Draws the row of a menu without any state of its own: the caller says whether it is open and
 * handles the press. Label and text are joined for screen readers, so "Layer" and "medium" become
 * "Layer: medium", and if one is missing the other stands without a colon.
 */
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Props = { label?: string; text?: string; isOpen: boolean; onPress: () => void };

/** Shows what is chosen; the other choices stand behind it. */
export const MenuAnchor = ({ label, text, isOpen, onPress }: Props) => (
  <Touchable
    aria-label={[label, text].filter(Boolean).join(': ')}
    aria-expanded={isOpen}
    onPress={onPress}
    style={styles.menu}
  >
    <Text numberOfLines={1} style={styles.chosen}>
      {text}
    </Text>
    <Text style={roomTexts.text}>{isOpen ? '▴' : '▾'}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  menu: {
    alignItems: 'center',
    borderColor: roomColors.border,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  chosen: { ...roomTexts.text, flex: 1 },
});
