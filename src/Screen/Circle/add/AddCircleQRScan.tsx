/*
 * Fills the screen below the header with the camera and hands a code that was read to the
 * setCircleCode callback of whoever opened it. A text passes by its length alone, which doesn't
 * tell whether a circle with that code exists.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { QrScanner } from '../../../Components/qrScanner/QrScanner';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { useText } from '../../../i18n/useText';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { CODE_LENGTH } from '../records';
import type { CircleParams } from '../routes';

/** Reads a circle's code for the form below. Other codes are passed over. */
export default function AddCircleQRScan() {
  const t = useText();
  // The callback comes with the route, so the screen can't be opened without parameters: taking it
  // out of undefined would throw.
  const { setCircleCode } = useRoute<RouteProp<CircleParams, 'AddCircleQRScan'>>().params;
  const answer = usePickerAnswer(setCircleCode);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('circle.joinCircle')} />
      <View style={styles.camera}>
        <QrScanner onRead={(text) => text.length === CODE_LENGTH && answer(text)} />
        <TranslatedText tx="circle.scanToJoin" style={styles.hint} />
      </View>
    </ScreenFrame>
  );
}

/**
 * The hint lies on top of the camera picture and takes no height from it.
 */
const styles = StyleSheet.create({
  camera: { flex: 1 },
  hint: {
    ...whiteTexts.heading,
    bottom: 48,
    left: 24,
    position: 'absolute',
    right: 24,
    textAlign: 'center',
  },
});
