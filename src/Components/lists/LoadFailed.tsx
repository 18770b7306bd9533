import { StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { NoConnectionView } from './NoConnectionView';

type Props = { error?: unknown; onReload: () => void };

/** Stands where something would be that couldn't be loaded, so that it never looks empty. */
export const LoadFailed = ({ error, onReload }: Props) =>
  isNetworkFailure(error) ? (
    <NoConnectionView onReload={onReload} />
  ) : (
    <View role="alert" style={styles.panel}>
      <TranslatedText tx="common.unknownErrorMessage" style={styles.text} />
      <PrimaryButton tx="common.reload" onPress={onReload} customStyle={styles.button} />
    </View>
  );

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  text: { ...textStyles.reading, color: Colors.gray_500, textAlign: 'center' },
  button: { alignSelf: 'center', paddingHorizontal: 32 },
});
