import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';

type Props = { name: string; picture?: ReactNode; onPick: () => void };

/** Hands the choice back and closes the picker. A second tap comes too late. */
export const PickerRow = ({ name, picture, onPick }: Props) => {
  const navigation = useNavigation();
  const pick = () => {
    if (!navigation.isFocused()) return;
    onPick();
    navigation.goBack();
  };
  return (
    <Pressable
      role="button"
      onPress={pick}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {picture}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: '#F2F4F7',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 16,
    minHeight: 66,
    paddingVertical: 12,
  },
  pressed: { opacity: 0.6 },
  name: { color: Colors.neutral_90, flex: 1, fontFamily: FontPicker.Inter.medium, fontSize: 16 },
});
