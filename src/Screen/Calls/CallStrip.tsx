import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';
import { wholeWidth } from '../../Components/frame/wholeWindow';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { ACCEPT_COLOR } from './parts/CallButton';
import { VoiceCallTimer } from './parts/VoiceCallTimer';
import { smallCall } from './smallCall';

/** Stands above the screens while the doctor works beside a talk, and leads back to it. */
export const CallStrip = () => {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const call = useStore(smallCall);
  if (!call) return null;
  return (
    <Pressable
      role="button"
      aria-label={t('CallPanel.open')}
      onPress={call.onOpen}
      style={[styles.strip, { minHeight: Math.max(44, top + ROW), paddingTop: top }]}
    >
      <Image source={Images.START_CALL} style={styles.icon} />
      {call.name ? (
        <Text numberOfLines={1} style={styles.name}>
          {call.name}
        </Text>
      ) : null}
      <VoiceCallTimer key={call.since} since={call.since} style={whiteTexts.text} />
    </Pressable>
  );
};

/** The least height below the phone's own bar, where a tap opens the call as well */
const ROW = 32;

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: ACCEPT_COLOR,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    ...wholeWidth(16),
  },
  icon: { height: 16, width: 16 },
  name: { ...whiteTexts.strong, flexShrink: 1 },
});
