/*
 * Shows one call as it rings, connects, runs and ends. Which of these holds is worked out on each
 * render from the call's flags and activeSince; only the shrunk state is kept here. A ringing call
 * starts sound and vibration through useRingtone and offers AnswerButtons, and later TalkButtons
 * take their place until the call is over. The buttons act on the call by its uuid, and the result
 * comes back as a changed call prop.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, Vibration, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';
import { IconButton } from '../../../Components/buttons/IconButton';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { callSounds } from '../../../platform/calls/callSounds';
import { type CallOnScreen, callButtons } from '../../../platform/calls/callsOnScreen';
import { lostLine } from '../../../platform/calls/lostLine';
import { Colors } from '../../../utils/colors';
import { useVoice } from '../useVoice';
import { ACCEPT_COLOR, CallButton, END_COLOR } from './CallButton';
import { CallLayer } from './CallLayer';
import { NoMicrophone } from './NoMicrophone';
import { ShrunkCall } from './ShrunkCall';
import { StayAwake } from './StayAwake';
import { TalkButtons } from './TalkButtons';
import { VoiceCallTimer } from './VoiceCallTimer';

/** A call that no phone's own call screen shows; the app stays in use beside a talk. */
export default function CallPanel({ call }: { call: CallOnScreen }) {
  const t = useText();
  const insets = useSafeAreaInsets();
  const { voiceInfo } = useVoice();
  const isRinging = call.isIncoming && !call.isAnswered && !call.isOver;
  // Undefined before the talk and again once the call is over, so the timer, the shrink button and
  // the microphone notice all go with it.
  const talkingSince = call.isOver ? undefined : call.activeSince;
  const [isSmall, setSmall] = useState(false);
  const isLineLost = useStore(lostLine);
  // Called on every render, above the early return below, as hooks must be. A call with
  // ringsOutside makes no sound or buzz from here.
  useRingtone(isRinging && !call.ringsOutside);

  // isSmall stays true when a shrunk call ends, but talkingSince is then gone, so the full panel
  // comes back and shows how the call ended.
  if (isSmall && talkingSince)
    return <ShrunkCall name={call.name} since={talkingSince} onOpen={() => setSmall(false)} />;

  // Used only while no time is shown. The order matters: an ended call is still marked incoming,
  // so isOver is asked first. An incoming call that is answered but has no activeSince yet is
  // connecting; an outgoing one shows the status from voiceInfo unless the line is lost.
  const status = () => {
    if (call.isOver) return voiceInfo.status || t('TwilioVoiceCallScreen.endCalling');
    if (isRinging) return t('CallScreen2.comingCall');
    if (call.isIncoming || isLineLost) return t('TwilioVoiceCallScreen.isConnecting');
    return voiceInfo.status;
  };

  return (
    <CallLayer onShrink={talkingSince ? () => setSmall(true) : undefined}>
      <View
        role="dialog"
        aria-label={call.name}
        style={[styles.panel, { marginTop: insets.top + 8 }]}
      >
        {talkingSince ? (
          <IconButton
            icon={Images.ARROW_DOWN}
            label={t('CallPanel.shrink')}
            onPress={() => setSmall(true)}
            style={styles.shrink}
            iconStyle={styles.shrinkIcon}
          />
        ) : null}
        <Text numberOfLines={2} style={styles.name}>
          {call.name}
        </Text>
        {talkingSince ? (
          <VoiceCallTimer since={talkingSince} style={styles.status} />
        ) : (
          <Text role="status" style={styles.status}>
            {status()}
          </Text>
        )}
        {talkingSince ? <NoMicrophone /> : null}
        {talkingSince ? <StayAwake /> : null}
        {call.isOver ? null : isRinging ? <AnswerButtons {...call} /> : <TalkButtons {...call} />}
      </View>
    </CallLayer>
  );
}

/** In milliseconds: a pause, then a buzz */
const RING = [1000, 1000];

/**
 * The cleanup runs when the ringing ends or the panel goes away. Without it the vibration, which
 * repeats, would go on into the talk. If nothing rang, no cleanup is returned, so other sounds
 * aren't stopped from here.
 */
const useRingtone = (isRinging: boolean) =>
  useEffect(() => {
    if (!isRinging) return;
    callSounds.play('ringtone');
    Vibration.vibrate(RING, true);
    return () => {
      callSounds.stop();
      Vibration.cancel();
    };
  }, [isRinging]);

/**
 * Declining uses the same end as hanging up.
 */
const AnswerButtons = ({ uuid }: CallOnScreen) => {
  const t = useText();
  return (
    <View style={styles.buttons}>
      <CallButton
        picture={Images.END_CALL}
        label={t('CallPanel.decline')}
        color={END_COLOR}
        onPress={() => callButtons.end(uuid)}
      />
      <CallButton
        picture={Images.START_CALL}
        label={t('CallScreen2.acceptCall')}
        color={ACCEPT_COLOR}
        onPress={() => callButtons.answer(uuid)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.night,
    borderRadius: 16,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.3)',
    gap: 4,
    marginHorizontal: 8,
    padding: 16,
  },
  shrink: { position: 'absolute', right: 12, top: 12 },
  shrinkIcon: { tintColor: Colors.white, transform: [{ rotate: '180deg' }] },
  name: { ...whiteTexts.large, alignSelf: 'stretch', marginHorizontal: 40, textAlign: 'center' },
  status: { ...whiteTexts.reading, textAlign: 'center' },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: 12,
  },
});
