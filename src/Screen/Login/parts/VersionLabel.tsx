/*
 * Draws the app's version as a quiet line of text and counts the taps on it in a ref, so that
 * counting redraws nothing.
 */
import { useFocusEffect } from '@react-navigation/native';
import Constants from 'expo-constants';
import { useCallback, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { switchToDevelopmentServers } from '../../../session/developerServers';

const TAPS_FOR_DEVELOPERS = 6;

/** Tapped often enough, it takes the app to the development servers. */
export const VersionLabel = () => {
  const taps = useRef(0);
  useFocusEffect(
    useCallback(() => {
      // Each visit starts at 0: three taps, a move to another screen and three more leave the
      // count at 3, not 6.
      taps.current = 0;
    }, []),
  );

  const tap = () => {
    taps.current += 1;
    if (taps.current >= TAPS_FOR_DEVELOPERS) switchToDevelopmentServers();
  };

  return (
    <Text suppressHighlighting onPress={tap} style={styles.label}>
      v{Constants.expoConfig?.version}
    </Text>
  );
};

const styles = StyleSheet.create({
  label: { ...textStyles.quiet, alignSelf: 'center', padding: 8 },
});
