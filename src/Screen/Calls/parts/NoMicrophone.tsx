/*
 * Shows an alert text while the `noMicrophone` store holds a truthy value, and renders nothing
 * otherwise. It takes no props: the subscription to the store alone makes it come and go, so a
 * parent can leave it mounted.
 */
import { StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import { getColor } from '../../../utils/colors';

/** Stays on the call as long as the other end can't hear the doctor. */
export const NoMicrophone = () =>
  useStore(noMicrophone) ? (
    <TranslatedText role="alert" tx="utils.alertNoMicro" style={styles.text} />
  ) : null;

const styles = StyleSheet.create({
  text: {
    ...textStyles.text,
    backgroundColor: getColor('yellow-bg'),
    borderRadius: 8,
    marginTop: 8,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 8,
    textAlign: 'center',
  },
});
