/*
 * Scans tickets and records arrivals or departures, whichever mode is chosen. A code read by the
 * camera goes through `checkInOrOut`, and the finding is then shown in a modal, or as an alert if
 * the scanner has been left meanwhile. The reader's callback stays pending while the modal is
 * open, so one scan is finished before it returns. `forget` is what lets a code already read count
 * again.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedTouchable } from '../../../Components/buttons/DebouncedTouchable';
import { ScanScreen } from '../../../Components/qrScanner/ScanScreen';
import { useCodeReader } from '../../../Components/qrScanner/useCodeReader';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { translate } from '../../../i18n/i18n';
import { rememberDoctor } from '../../../session/currentSession';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import { tell } from '../../../utils/tell';
import { useIsShown } from '../../../utils/useIsShown';
import type { ConferenceParams } from '../routes';
import { CheckInResultModal } from './CheckInResultModal';
import { CHECK_IN, CHECK_OUT, checkInOrOut, type Finding, type Mode, titleOf } from './findings';

/**
 * The mode is kept with the finding, so the modal's wording fits the mode of the scan. `close`
 * ends the wait of that same scan.
 */
type Result = { finding: Finding; mode: Mode; close: () => void };

const modes = [
  { mode: CHECK_IN, label: 'Check In', news: 'Đã chuyển sang trạng thái Check-in!' },
  { mode: CHECK_OUT, label: 'Check Out', news: 'Đã chuyển sang trạng thái Check-out!' },
] as const;

/** The staff of a conference scan who comes and who goes. */
export default function ScanQRConference() {
  const { bottom } = useSafeAreaInsets();
  const { conferenceID } = useRoute<RouteProp<ConferenceParams, 'ScanQRConference'>>().params;
  const [mode, setMode] = useState<Mode>(CHECK_IN);
  const [result, setResult] = useState<Result>();
  const isOpen = useIsShown();

  const { onCameraRead, isBusy, forget } = useCodeReader(async (text) => {
    // Has to be taken before the request, so that the check afterwards can tell whether the
    // account has changed in between.
    const isSameDoctor = rememberDoctor();
    const finding = await checkInOrOut(text, conferenceID, mode);
    // `isOpen` is a ref, so it gives the present state and not the one at the time of the scan.
    // The alert is skipped after a change of account, which keeps an attendee's name from whoever
    // is signed in now.
    if (!isOpen.current) {
      if (isSameDoctor()) alert(titleOf(finding, mode), finding.who ?? translate('common.scanqr'));
      return;
    }
    // Waits for the modal to be closed. `close` has to do both steps: without `resolve` the
    // callback would never end, and without clearing the result the modal would stay.
    await new Promise<void>((resolve) => {
      const close = () => {
        setResult(undefined);
        resolve();
      };
      setResult({ finding, mode, close });
    });
    // Nothing certain is known after a server error, so the same code must be readable again.
    // After the other findings it stays remembered until the mode is chosen anew.
    if (finding.state === 'serverError') forget();
  });

  const choose = (next: (typeof modes)[number]) => {
    setMode(next.mode);
    // The same code may be scanned again to leave.
    forget();
    tell(next.news);
  };

  // The reader is still busy while a result is shown, but the screen is told so just until then,
  // as the modal takes over.
  return (
    <ScanScreen onRead={onCameraRead} isBusy={isBusy && !result}>
      <View style={[styles.modes, { bottom: bottom + 32 }]}>
        {modes.map((choice) => (
          <DebouncedTouchable
            key={choice.mode}
            aria-pressed={choice.mode === mode}
            onPress={() => choose(choice)}
            style={[styles.mode, choice.mode === mode && styles.current]}
          >
            <Text style={[whiteTexts.strong, choice.mode === mode && styles.currentLabel]}>
              {choice.label}
            </Text>
          </DebouncedTouchable>
        ))}
      </View>
      {result ? (
        <CheckInResultModal finding={result.finding} mode={result.mode} onClose={result.close} />
      ) : null}
    </ScanScreen>
  );
}

/**
 * The mode buttons float over the camera picture; their distance from the bottom is added in the
 * markup, where the safe area is known.
 */
const styles = StyleSheet.create({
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
  current: { backgroundColor: Colors.white, borderColor: Colors.green_490 },
  currentLabel: { color: Colors.green_570 },
});
