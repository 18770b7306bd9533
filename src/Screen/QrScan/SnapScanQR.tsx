/*
 * Puts the camera, the button for a picture and the success sheet on one screen and leaves the
 * work to two hooks. A text goes from the camera or a picture through `useScan` into `follow` of
 * `useCodeActions`, which acts on it and, for a patient taken in, opens the sheet through its ref.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TextButton } from '../../Components/buttons/TextButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { QrScanner } from '../../Components/qrScanner/QrScanner';
import { useText } from '../../i18n/useText';
import { Colors, getColor } from '../../utils/colors';
import { ScanSuccessModal } from './parts/ScanSuccessModal';
import { useCodeActions } from './useCodeActions';
import { useScan } from './useScan';

/** Reads the codes of patients, doctors and health records. */
export default function SnapScanQR() {
  const t = useText();
  const { follow, patient, successSheet } = useCodeActions();
  // `follow` is pending for as long as a code is being dealt with, the open sheet included.
  const { onCameraRead, pickPicture, isBusy } = useScan(follow);

  // The spinner lies over the camera but lets touches through. The sheet is always mounted, so its
  // ref is there when `follow` needs it.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('common.scanqr')}
        RightComponents={<TextButton text="Tải ảnh lên" onPress={pickPicture} />}
      />
      <View style={styles.content}>
        <QrScanner onRead={onCameraRead} />
        {isBusy ? (
          <View role="progressbar" aria-busy style={styles.busy}>
            <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
          </View>
        ) : null}
      </View>
      <ScanSuccessModal ref={successSheet} zid={patient?.zid} voucherId={patient?.ref_code} />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  spinner: { backgroundColor: Colors.white, borderRadius: 12, padding: 16 },
});
