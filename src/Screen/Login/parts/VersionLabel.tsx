import { useFocusEffect } from '@react-navigation/native';
import Constants from 'expo-constants';
import { useCallback, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { switchToDevelopmentServers } from '../../../session/developerServers';
import { getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

const TAPS_FOR_DEVELOPERS = 6;

/** Tapped often enough, it takes the app to the development servers. */
export const VersionLabel = () => {
  const taps = useRef(0);
  useFocusEffect(
    useCallback(() => {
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
  label: {
    alignSelf: 'center',
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(12),
    padding: 8,
  },
});
