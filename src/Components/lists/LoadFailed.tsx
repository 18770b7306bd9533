import { StyleSheet, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { getColor } from '../../utils/colors';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { TranslatedText } from '../texts/TranslatedText';

/** Stands where something would be that the back end didn't hand over. */
export const LoadFailed = ({ onReload }: { onReload: () => void }) => (
  <View role="alert" style={styles.panel}>
    <TranslatedText tx="common.unknownErrorMessage" style={styles.text} />
    <PrimaryButton tx="common.reload" onPress={onReload} customStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  text: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: 16,
    textAlign: 'center',
  },
  button: { alignSelf: 'center', paddingHorizontal: 32 },
});
