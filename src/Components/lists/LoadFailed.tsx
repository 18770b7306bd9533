/*
 * Tells why something couldn't be loaded and offers a button to try again. A network failure is
 * handed to NoConnectionView; for other errors the reason found in the error comes before a
 * general text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { reasonOf } from '../../api/reasonOf';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { isOutdated } from '../../utils/isOutdated';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { failureText } from '../frame/failureText';
import { textStyles } from '../texts/textStyles';
import { NoConnectionView } from './NoConnectionView';

type Props = { error?: unknown; onReload: () => void };

/** Stands where something would be that couldn't be loaded, so that it never looks empty. */
export const LoadFailed = ({ error, onReload }: Props) => {
  // This hook stands above the early return, because React needs the same hooks in the same order
  // at each drawing.
  const t = useText();
  if (isNetworkFailure(error)) return <NoConnectionView onReload={onReload} />;
  // For an outdated error the button has another label, but the press calls onReload all the same.
  return (
    <View role="alert" style={styles.panel}>
      <Text style={styles.text}>{reasonOf(error) || t(failureText(error))}</Text>
      <PrimaryButton
        tx={isOutdated(error) ? 'common.update' : 'common.reload'}
        onPress={onReload}
        customStyle={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  text: { ...textStyles.reading, color: Colors.gray_500, textAlign: 'center' },
  button: { alignSelf: 'center', paddingHorizontal: 32 },
});
