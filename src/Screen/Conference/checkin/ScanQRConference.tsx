import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedTouchable } from '../../../Components/buttons/DebouncedTouchable';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { QrScanner } from '../../../Components/qrScanner/QrScanner';
import { useCodeReader } from '../../../Components/qrScanner/useCodeReader';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { showToast } from '../../../utils/showToast';
import type { ConferenceParams } from '../routes';
import { CheckInResultModal } from './CheckInResultModal';
import { CHECK_IN, CHECK_OUT, type Finding, follow, type Mode } from './findings';

type Result = { finding: Finding; mode: Mode; close: () => void };

const modes = [
  { mode: CHECK_IN, label: 'Check In', news: 'Đã chuyển sang trạng thái Check-in!' },
  { mode: CHECK_OUT, label: 'Check Out', news: 'Đã chuyển sang trạng thái Check-out!' },
] as const;

/** The staff of a conference scan who comes and who goes. */
export default function ScanQRConference() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const { conferenceID } = useRoute<RouteProp<ConferenceParams, 'ScanQRConference'>>().params;
  const [mode, setMode] = useState<Mode>(CHECK_IN);
  const [result, setResult] = useState<Result>();

  const { onCameraRead, isBusy, forget } = useCodeReader(async (text) => {
    const finding = await follow(text, conferenceID, mode);
    await new Promise<void>((resolve) => {
      const close = () => {
        setResult(undefined);
        resolve();
      };
      setResult({ finding, mode, close });
    });
    if (finding.state === 'serverError') forget();
  });

  const choose = (next: (typeof modes)[number]) => {
    setMode(next.mode);
    // The same code may be scanned again to leave.
    forget();
    showToast(true, 'success', next.news);
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.scanqr')} />
      <View style={styles.camera}>
        <QrScanner onRead={onCameraRead} />
        {isBusy && !result ? (
          <View role="progressbar" aria-busy style={styles.layer}>
            <View style={styles.panel}>
              <TranslatedText tx="Conference.loading" style={styles.text} />
              <ActivityIndicator size="large" color={Colors.blue_5} />
            </View>
          </View>
        ) : null}
        <View style={[styles.modes, { bottom: bottom + 32 }]}>
          {modes.map((choice) => (
            <DebouncedTouchable
              key={choice.mode}
              aria-pressed={choice.mode === mode}
              onPress={() => choose(choice)}
              style={[styles.mode, choice.mode === mode && styles.current]}
            >
              <Text style={[styles.label, choice.mode === mode && styles.currentLabel]}>
                {choice.label}
              </Text>
            </DebouncedTouchable>
          ))}
        </View>
        {result ? (
          <CheckInResultModal finding={result.finding} mode={result.mode} onClose={result.close} />
        ) : null}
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
  modes: { flexDirection: 'row', gap: 16, left: 24, position: 'absolute', right: 24 },
  mode: {
    alignItems: 'center',
    borderColor: Colors.white,
    borderRadius: 10,
    borderWidth: 2,
    flex: 1,
    justifyContent: 'center',
    minHeight: 48,
  },
  current: { backgroundColor: Colors.white, borderColor: '#26A062' },
  label: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: normalize(15) },
  currentLabel: { color: '#1E8550' },
});
