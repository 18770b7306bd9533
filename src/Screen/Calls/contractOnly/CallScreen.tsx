/*
 * Draws a call as it comes in, waits for an answer or runs, from props alone. isAnswered decides
 * first; callAction matters only before the answer, for the status and for the choice between
 * TalkButtons and AnswerButtons. A press changes nothing here: it calls the owner's handler, and
 * the picture changes when new props arrive. The time is the exception, as CallTimer counts by
 * itself once the owner calls the start function it was given.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text, Vibration, View } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { windowHeight, windowWidth } from '../../../utils/window';
import { ACCEPT_COLOR, CallButton, END_COLOR } from '../parts/CallButton';
import { CallTimer } from './CallTimer';

/**
 * Everything is optional, because the screen can also be opened as a route without props. It then
 * shows the status of an incoming call, but no buttons.
 */
export type CallScreenProps = {
  /**
   * The avatar may sit on the user or one level deeper; the outer one wins unless it is empty.
   */
  user?: { name?: string; avatar?: string | null; user?: { avatar?: string | null } };
  isVideoCall?: boolean;
  isAnswered?: boolean;
  callAction?: 'make_call' | 'answer_call';
  enableVideo?: boolean;
  isSpeaker?: boolean;
  /**
   * Left out, it counts as not muted, so the microphone switch shows as on. A missing isSpeaker or
   * enableVideo shows as off.
   */
  isMute?: boolean;
  enableVideoButtonHandler?: () => void;
  speakerButtonHandler?: () => void;
  endButtonHandler?: () => void;
  muteButtonHandler?: () => void;
  rejectButtonHandler?: () => void;
  acceptButtonHandler?: () => void;
  /**
   * Called when the timer mounts, which is after the answer, and again if the callback itself
   * changes.
   */
  registerTimerCallback?: (start: () => void) => void;
  registerTimerStopCallback?: (stop: () => void) => void;
};

/** A call between two, drawn from what its owner says; every button goes back to the owner. */
export default function CallScreen(props: CallScreenProps) {
  const t = useText();
  const { user, isVideoCall, isAnswered, callAction } = props;
  const avatar = user?.avatar || user?.user?.avatar;
  // Stays empty without an avatar, so that each image below can fall back to its own default: a
  // doctor in a talk, a user before it.
  const picture = avatar && avatarUrl(avatar);
  // A video call that isn't answered yet still gets the blurred background and the rings of a
  // voice call.
  const isVideoTalk = isAnswered && isVideoCall;

  // Buzzes once when the call is answered, and also on mounting if it already is. The dependency
  // keeps other renders, such as a switch of the speaker, from buzzing again.
  useEffect(() => {
    if (isAnswered) Vibration.vibrate();
  }, [isAnswered]);

  return (
    <View style={[styles.screen, isVideoTalk && styles.stage]}>
      {isVideoTalk ? null : (
        <>
          <Image source={picture || Images.DEFAULT_USER} blurRadius={10} style={styles.cover} />
          <View style={styles.veil} />
        </>
      )}
      <View style={styles.person}>
        {isAnswered ? (
          <Image source={picture || Images.DEFAULT_DOCTOR} style={styles.picture} />
        ) : (
          <View style={styles.rings}>
            <Image source={Images.WAITING_GIF} style={styles.cover} />
            <Image source={picture || Images.DEFAULT_USER} style={styles.picture} />
          </View>
        )}
        <Text role="status" style={styles.text}>
          {t(statusOf(props))}
        </Text>
        <Text style={styles.name}>{user?.name}</Text>
        {isAnswered && !isVideoCall ? <CallTimer {...timerOf(props)} isNewInstant /> : null}
      </View>
      <View style={styles.bottom}>
        {isVideoTalk ? <CallTimer {...timerOf(props)} isNewVideoInstant /> : null}
        {isAnswered || callAction === 'make_call' ? <TalkButtons {...props} /> : null}
        {!isAnswered && callAction === 'answer_call' ? <AnswerButtons {...props} /> : null}
      </View>
    </View>
  );
}

/**
 * An answered call ignores callAction. Before that, anything but 'make_call' counts as incoming,
 * even a missing callAction.
 */
const statusOf = ({ isAnswered, callAction }: CallScreenProps): TextKey => {
  if (isAnswered) return 'CallScreen2.isCalling';
  return callAction === 'make_call' ? 'CallScreen2.isWaiting' : 'CallScreen2.comingCall';
};

/**
 * Picks the two callbacks that either place of the timer needs, so that the voice and the video
 * layout register alike.
 */
const timerOf = ({ registerTimerCallback, registerTimerStopCallback }: CallScreenProps) => ({
  registerTimerCallback,
  registerTimerStopCallback,
});

/**
 * Stands for both a running talk and an outgoing call that waits. A video call has the camera
 * where a voice call has the speaker. The flags are made real booleans because CallButton takes an
 * undefined isOn for a plain button and would lose the switch role.
 */
const TalkButtons = (props: CallScreenProps) => {
  const t = useText();
  return (
    <View style={styles.talkButtons}>
      {props.isVideoCall ? (
        <CallButton
          picture={props.enableVideo ? Images.ACTIVE_VIDEO : Images.DEACTIVE_VIDEO}
          label={t('CallScreen2.camera')}
          isOn={!!props.enableVideo}
          size={BUTTON}
          onPress={props.enableVideoButtonHandler}
        />
      ) : (
        <CallButton
          picture={props.isSpeaker ? Images.HIGH_VOLUME : Images.LOW_VOLUME}
          label={t('CallScreen2.speaker')}
          isOn={!!props.isSpeaker}
          size={BUTTON}
          onPress={props.speakerButtonHandler}
        />
      )}
      <CallButton
        picture={Images.END_CALL}
        label={t('CallScreen2.endCall')}
        color={END_COLOR}
        size={BUTTON}
        onPress={props.endButtonHandler}
      />
      <CallButton
        picture={props.isMute ? Images.MIC_DEACTIVE : Images.MIC_ACTIVE}
        label={t('CallScreen2.micro')}
        isOn={!props.isMute}
        size={BUTTON}
        onPress={props.muteButtonHandler}
      />
    </View>
  );
};

/**
 * Declining calls rejectButtonHandler, not endButtonHandler, although both buttons carry the same
 * label.
 */
const AnswerButtons = ({ rejectButtonHandler, acceptButtonHandler }: CallScreenProps) => {
  const t = useText();
  return (
    <View style={styles.answerButtons}>
      <CallButton
        picture={Images.END_CALL}
        label={t('CallScreen2.endCall')}
        color={END_COLOR}
        size={BUTTON}
        onPress={rejectButtonHandler}
      />
      <CallButton
        picture={Images.START_CALL}
        label={t('CallScreen2.acceptCall')}
        color={ACCEPT_COLOR}
        size={BUTTON}
        onPress={acceptButtonHandler}
      />
    </View>
  );
};

/**
 * Sizes follow the window: a width of 400 gives buttons of 64, a picture of 153.6 and rings of
 * 320. A button with a colour draws its picture at half its size, here 32.
 */
const BUTTON = windowWidth * 0.16;
const PICTURE = windowWidth * 0.384;
const RINGS = windowWidth * 0.8;

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1 },
  /** A video talk has no background picture, but white names and buttons. */
  stage: { backgroundColor: Colors.night },
  cover: { height: '100%', position: 'absolute', width: '100%' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.night_49 },
  person: { alignItems: 'center', gap: 8, marginTop: windowHeight * 0.22 },
  rings: { alignItems: 'center', height: RINGS, justifyContent: 'center', width: RINGS },
  picture: { borderRadius: PICTURE / 2, height: PICTURE, width: PICTURE },
  text: { ...whiteTexts.reading, textAlign: 'center' },
  name: { ...whiteTexts.large, textAlign: 'center' },
  bottom: { bottom: windowHeight * 0.096, position: 'absolute', width: '100%' },
  talkButtons: { flexDirection: 'row', gap: 24, justifyContent: 'center' },
  answerButtons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 40 },
});
