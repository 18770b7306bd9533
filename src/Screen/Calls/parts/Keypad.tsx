/*
 * Shows twelve keys and, above them, what has been typed. Each press adds the key to the text and
 * hands that single key to onPress, not the whole text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Colors } from '../../../utils/colors';

const KEYS = [...'123456789*0#'];

export const Keypad = ({ onPress }: { onPress: (digit: string) => void }) => {
  // For display only, and kept until the keypad unmounts. A text too long for the line is cut at
  // its head, so the latest keys stay in sight.
  const [typed, setTyped] = useState('');
  return (
    <View style={styles.pad}>
      <Text numberOfLines={1} ellipsizeMode="head" style={styles.typed}>
        {typed}
      </Text>
      {KEYS.map((key) => (
        <Pressable
          key={key}
          role="button"
          aria-label={key}
          onPress={() => {
            setTyped(typed + key);
            onPress(key);
          }}
          style={({ pressed }) => [styles.key, pressed && styles.pressed]}
        >
          <Text style={whiteTexts.large}>{key}</Text>
        </Pressable>
      ))}
    </View>
  );
};

/**
 * Three keys of 72 and two gaps of 8 fill the width of 232 exactly, which gives four rows of
 * three.
 */
const styles = StyleSheet.create({
  pad: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    justifyContent: 'center',
    width: 232,
  },
  typed: {
    ...whiteTexts.title,
    height: 32,
    textAlign: 'center',
    width: '100%',
  },
  key: {
    alignItems: 'center',
    backgroundColor: Colors.light_12,
    borderRadius: 24,
    height: 48,
    justifyContent: 'center',
    width: 72,
  },
  pressed: { backgroundColor: Colors.light_31 },
});
