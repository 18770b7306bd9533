import { StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import { Colors, getColor } from '../../../utils/colors';

/** Stays on the call as long as the other end can't hear the doctor. */
export const NoMicrophone = () =>
  useStore(noMicrophone) ? (
    <TranslatedText role="alert" tx="utils.alertNoMicro" style={styles.text} />
  ) : null;

const styles = StyleSheet.create({
  text: {
    backgroundColor: getColor('yellow-bg'),
    borderRadius: 8,
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: 14,
    marginTop: 8,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 8,
    textAlign: 'center',
  },
});
