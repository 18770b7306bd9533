/*
 * Says in an alert that there is no camera and offers two ways on: trying again, which is left to
 * the caller, and opening the settings through `videoAccess`.
 */
import { StyleSheet, View } from 'react-native';
import { videoAccess } from '../../platform/permissions/videoAccess';
import { Colors } from '../../utils/colors';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { TranslatedText } from '../texts/TranslatedText';
import { whiteTexts } from '../texts/whiteTexts';

/** Stands where the camera's picture would be. */
export const CameraRefused = ({ onRetry }: { onRetry: () => void }) => (
  <View role="alert" style={styles.panel}>
    <TranslatedText tx="QrScanner.noCamera" style={styles.text} />
    <PrimaryButton tx="common.reload" onPress={onRetry} />
    <PrimaryButton
      tx="utils.openSetting"
      onPress={videoAccess.openSettings}
      customStyle={styles.second}
    />
  </View>
);

/**
 * `textAlign` follows the spread, so the text is centred whatever the shared style says.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, gap: 16, justifyContent: 'center', padding: 32 },
  text: { ...whiteTexts.reading, textAlign: 'center' },
  second: { backgroundColor: Colors.gray_2 },
});
