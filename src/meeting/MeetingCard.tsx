import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { FontPicker } from '../Image/FontPicker';
import type { TextKey } from '../i18n/textKey';
import { Colors, getColor } from '../utils/colors';
import { troubleText } from './MeetingTrouble';
import type { MeetingStay } from './useMeetingStay';
import { useSilence } from './useSilence';

type Props = {
  stay: MeetingStay;
  /** Something else that is wrong */
  notice?: TextKey;
  children: ReactNode;
};

export const CardNotice = ({ tx }: { tx: TextKey }) => (
  <View role="status" style={styles.notice}>
    <TranslatedText numberOfLines={5} tx={tx} style={styles.text} />
  </View>
);

/** The meeting as a small card. What is wrong with it takes the place of what could be out of date. */
export const MeetingCard = ({ stay, notice, children }: Props) => {
  const tx = troubleText(stay) ?? notice;
  const silence = useSilence(stay.hmsInstanceRef.current);
  if (tx) return <CardNotice tx={tx} />;
  if (!stay.localPeer) return <LoadingOverlay />;
  return (
    <>
      {children}
      {silence ? (
        <TranslatedText role="status" tx="Meeting.unheard" style={[styles.text, styles.strip]} />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  notice: {
    backgroundColor: getColor('yellow-bg'),
    flex: 1,
    justifyContent: 'center',
    padding: 8,
  },
  text: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
  },
  strip: {
    backgroundColor: getColor('yellow-bg'),
    bottom: 0,
    left: 0,
    padding: 4,
    position: 'absolute',
    right: 0,
    zIndex: 1,
  },
});
