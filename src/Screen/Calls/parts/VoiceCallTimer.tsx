import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { useStore } from 'zustand';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { useText } from '../../../i18n/useText';
import { lostLine } from '../../../platform/calls/lostLine';
import { callTimeText } from '../records';

const secondsFrom = (start: number) => Math.floor((Date.now() - start) / 1000);

/**
 * How long the talk has lasted, or that its line is gone for the moment. Reads the clock at each
 * tick: a page in the background ticks late.
 */
export const VoiceCallTimer = ({
  since,
  style,
}: {
  /** When the talk began; without it, now. */
  since?: number;
  style?: StyleProp<TextStyle>;
}) => {
  const t = useText();
  const isLineLost = useStore(lostLine);
  const [start] = useState(() => since ?? Date.now());
  const [seconds, setSeconds] = useState(() => secondsFrom(start));
  useEffect(() => {
    const tick = setInterval(() => setSeconds(secondsFrom(start)), 1000);
    return () => clearInterval(tick);
  }, [start]);
  return (
    <Text role={isLineLost ? 'status' : 'timer'} style={[styles.text, style]}>
      {isLineLost ? t('TwilioVoiceCallScreen.isConnecting') : callTimeText(seconds)}
    </Text>
  );
};

const styles = StyleSheet.create({
  text: { ...whiteTexts.title, fontVariant: ['tabular-nums'] },
});
