/*
 * Draws a call over the full window, with the person, the status and three buttons, or as
 * ShrunkCall once it is made small. The texts and the avatar come from voiceInfo, while the
 * switches and their handlers come from the owner. Only the shrunk state is kept here, and it is
 * lost when the owner stops rendering the modal. While the large view is mounted, Covering tells
 * the coveringCall store so.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useStore } from 'zustand';
import { IconButton } from '../../../Components/buttons/IconButton';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { coveringCall } from '../../../navigation/liveRooms';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import type { VoiceInfo } from '../../../store/records';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { windowHeight } from '../../../utils/window';
import { CallButton, END_COLOR } from './CallButton';
import { NoMicrophone } from './NoMicrophone';
import { ShrunkCall } from './ShrunkCall';
import { StayAwake } from './StayAwake';
import { VoiceCallTimer } from './VoiceCallTimer';

type Props = {
  voiceInfo: VoiceInfo;
  /** When the talk began. */
  activeSince?: number;
  isSpeakerOn: boolean;
  /**
   * What the owner has set; the switch still shows off while there is no microphone.
   */
  isMicrophoneOn: boolean;
  toggleSpeaker: () => void;
  toggleMicrophone: () => void;
  hangUp: () => void;
};

/** The call as an iPhone shows it inside the app, beside its own call screen and above dialogs. */
export const InCallModal = ({ voiceInfo, activeSince, ...props }: Props) => {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const [isSmall, setSmall] = useState(false);
  const { avatar, status, toName, showTime } = voiceInfo;
  const picture = avatar ? avatarUrl(avatar) : Images.DEFAULT_DOCTOR;
  // The store is read first, so that the hook runs on every render. With the operands swapped, a
  // muted microphone would skip it and change the order of hooks.
  const isMicrophoneOn = !useStore(noMicrophone) && props.isMicrophoneOn;
  // The status is ready-made text, so the end is recognised by comparing it with the same
  // translation. Any other status gets dots after it.
  const isOver = status === t('TwilioVoiceCallScreen.endCalling');

  // Shrinking needs both showTime and a start time. If either goes away, the large view returns by
  // itself, though isSmall is still true.
  if (isSmall && showTime && activeSince)
    return <ShrunkCall name={toName} since={activeSince} onOpen={() => setSmall(false)} />;

  return (
    <FullWindowOverlay>
      <View style={styles.screen}>
        <StayAwake />
        <Covering />
        <Image source={picture} blurRadius={10} style={styles.background} />
        <View style={styles.veil} />
        {showTime && activeSince ? (
          <IconButton
            icon={Images.ARROW_DOWN}
            label={t('CallPanel.shrink')}
            onPress={() => setSmall(true)}
            style={[styles.shrink, { top: top + 8 }]}
            iconStyle={styles.shrinkIcon}
          />
        ) : null}
        <View style={styles.person}>
          <View style={styles.rings}>
            <Image source={Images.WAITING_GIF} style={StyleSheet.absoluteFill} />
            <Image source={picture} style={styles.picture} />
          </View>
          <Text style={styles.name}>{toName}</Text>
          {showTime ? <VoiceCallTimer since={activeSince} /> : null}
          <Text role="status" style={whiteTexts.reading}>
            {isOver ? status : `${status} ...`}
          </Text>
          {showTime ? <NoMicrophone /> : null}
        </View>
        <View style={styles.buttons}>
          <CallButton
            picture={props.isSpeakerOn ? Images.HIGH_VOLUME : Images.LOW_VOLUME}
            label={t('TwilioVoiceCallScreen.speaker')}
            isOn={props.isSpeakerOn}
            onPress={props.toggleSpeaker}
          />
          <CallButton
            picture={Images.END_CALL}
            label={t('TwilioVoiceCallScreen.endCall')}
            color={END_COLOR}
            onPress={props.hangUp}
          />
          <CallButton
            picture={isMicrophoneOn ? Images.MIC_ACTIVE : Images.MIC_DEACTIVE}
            label={t('TwilioVoiceCallScreen.micro')}
            isOn={isMicrophoneOn}
            onPress={props.toggleMicrophone}
          />
        </View>
      </View>
    </FullWindowOverlay>
  );
};

/**
 * A component of its own, so that its effect lives and dies with the large view. Shrinking the
 * call unmounts it and sets isOpen to false; an effect in InCallModal itself would go on, as that
 * stays mounted.
 */
const Covering = () => {
  useEffect(() => {
    coveringCall.setState({ isOpen: true });
    return () => coveringCall.setState({ isOpen: false });
  }, []);
  return null;
};

/**
 * The radius of the picture is half its side of 144, which makes it a circle. The rings of 280
 * leave 68 around it.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.night, flex: 1 },
  background: { height: '100%', position: 'absolute', width: '100%' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.night_69 },
  shrink: { position: 'absolute', right: 16 },
  shrinkIcon: { tintColor: Colors.white, transform: [{ rotate: '180deg' }] },
  person: { alignItems: 'center', gap: 8, marginTop: windowHeight / 6 },
  rings: { alignItems: 'center', height: 280, justifyContent: 'center', width: 280 },
  picture: { backgroundColor: Colors.gray_340, borderRadius: 72, height: 144, width: 144 },
  name: { ...whiteTexts.large, textAlign: 'center' },
  buttons: {
    bottom: 64,
    flexDirection: 'row',
    gap: 32,
    justifyContent: 'center',
    position: 'absolute',
    width: '100%',
  },
});
