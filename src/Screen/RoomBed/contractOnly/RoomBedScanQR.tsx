/*
 * Shows the scanner under a header with a back button and gives the text read to the callback in
 * the route params. An empty text is ignored, so the scanner stays open for the next one.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { QrScanner } from '../../../Components/qrScanner/QrScanner';
import { useText } from '../../../i18n/useText';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import type { RoomBedParams } from '../routes';

/** Hands over the first code that the camera reads, and closes. */
export default function RoomBedScanQR() {
  const t = useText();
  // The screen that opens this one must pass `setQRCode`; there is no fallback without it.
  const { setQRCode } = useRoute<RouteProp<RoomBedParams, 'RoomBedScanQR'>>().params;
  const answer = usePickerAnswer(setQRCode);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.scanqr')} />
      <QrScanner onRead={(text) => text && answer(text)} />
    </ScreenFrame>
  );
}
