/*
 * Shows a running talk as a small green pill with its time. The whole pill is one button that
 * calls onOpen; it keeps no state, so its owner decides when the large view returns. Screen
 * readers hear the button's label in place of the time.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { ACCEPT_COLOR } from './CallButton';
import { CallLayer } from './CallLayer';
import { VoiceCallTimer } from './VoiceCallTimer';

/** A talk that runs on while the doctor works in the app. */
export const CallPill = ({ since, onOpen }: { since: number; onOpen: () => void }) => {
  const t = useText();
  // Keeps the pill 8 below the status bar or notch: an inset of 47 puts it at 55.
  const { top } = useSafeAreaInsets();
  return (
    <CallLayer isSmall>
      <Pressable
        role="button"
        aria-label={t('CallPanel.open')}
        onPress={onOpen}
        style={[styles.pill, { marginTop: top + 8 }]}
      >
        <Image source={Images.START_CALL} style={styles.icon} />
        <VoiceCallTimer since={since} style={styles.time} />
      </Pressable>
    </CallLayer>
  );
};

/**
 * The radius is half the height, which makes the ends round.
 */
const styles = StyleSheet.create({
  /** Between the buttons of a screen's header. */
  pill: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: ACCEPT_COLOR,
    borderRadius: 20,
    flexDirection: 'row',
    gap: 8,
    height: 40,
    paddingHorizontal: 16,
  },
  icon: { height: 16, width: 16 },
  time: { fontSize: 16 },
});
