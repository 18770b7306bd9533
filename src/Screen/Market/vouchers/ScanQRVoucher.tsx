import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { QrScanner } from '../../../Components/qrScanner/QrScanner';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { VoucherResultModal } from './parts/VoucherResultModal';
import { useVoucherScan } from './useVoucherScan';

export default function ScanQRVoucher() {
  const t = useText();
  const { onCameraRead, isBusy, question } = useVoucherScan();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.scanqr')} />
      <View style={styles.camera}>
        <QrScanner onRead={onCameraRead} />
        {isBusy && !question ? (
          <View role="progressbar" aria-busy style={styles.layer}>
            <View style={styles.panel}>
              <TranslatedText tx="Conference.loading" style={styles.text} />
              <ActivityIndicator size="large" color={Colors.blue_5} />
            </View>
          </View>
        ) : null}
        {question ? <VoucherResultModal {...question} /> : null}
      </View>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  camera: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderRadius: 12,
    gap: 16,
    padding: 24,
  },
  text: { color: Colors.neutral_90, fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
