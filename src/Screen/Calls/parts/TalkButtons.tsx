/*
 * Draws the buttons of one call, with a keypad above them when it is opened. Whether the call is
 * muted or held comes in with the props, and a press only asks `callButtons` for the opposite, so
 * the buttons change once the call itself has. The open keypad and the speaker are kept in
 * component state instead. Until the call has an `activeSince`, ending it is the sole choice.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { type CallOnScreen, callButtons } from '../../../platform/calls/callsOnScreen';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import { TwilioPhone } from '../../../platform/calls/TwilioPhone';
import { audioRoute } from '../../../platform/media/audioRoute';
import { hasTones } from '../../../platform/media/webrtc';
import { Colors } from '../../../utils/colors';
import { CallButton, END_COLOR } from './CallButton';
import { HoldIcon } from './HoldIcon';
import { Keypad } from './Keypad';
import { KeypadIcon } from './KeypadIcon';

export const TalkButtons = ({ uuid, activeSince, isMuted, isHeld }: CallOnScreen) => {
  const t = useText();
  const [isKeypadOpen, setKeypadOpen] = useState(false);
  // A missing microphone is drawn as muted whatever `isMuted` says. The button is disabled as
  // well, or a press would flip a mute state that the doctor can't see.
  const isMissing = useStore(noMicrophone);
  return (
    <>
      {isKeypadOpen ? <Keypad onPress={(digit) => callButtons.sendDigits(uuid, digit)} /> : null}
      <View style={styles.buttons}>
        {activeSince ? (
          <>
            <CallButton
              picture={isMuted || isMissing ? Images.MIC_DEACTIVE : Images.MIC_ACTIVE}
              label={t('CallPanel.mute')}
              isOn={isMuted || isMissing}
              disabled={isMissing}
              onPress={() => callButtons.mute(uuid, !isMuted)}
            />
            <CallSwitch
              icon={HoldIcon}
              label={t('CallPanel.hold')}
              isOn={isHeld}
              onPress={() => callButtons.hold(uuid, !isHeld)}
            />
            {audioRoute.hasEarpiece ? <SpeakerSwitch /> : null}
            {hasTones ? (
              <CallSwitch
                icon={KeypadIcon}
                label={t('CallPanel.keypad')}
                isOn={isKeypadOpen}
                onPress={() => setKeypadOpen(!isKeypadOpen)}
              />
            ) : null}
          </>
        ) : null}
        <CallButton
          picture={Images.END_CALL}
          label={t('CallScreen2.endCall')}
          color={END_COLOR}
          onPress={() => callButtons.end(uuid)}
        />
      </View>
    </>
  );
};

const SpeakerSwitch = () => {
  const t = useText();
  // Held here and not in `TalkButtons`, so it begins as off when the buttons of an active call are
  // mounted.
  const [isOn, setOn] = useState(false);
  const toggle = () => {
    TwilioPhone.toggleSpeaker(!isOn);
    setOn(!isOn);
  };
  return (
    <CallButton
      picture={isOn ? Images.HIGH_VOLUME : Images.LOW_VOLUME}
      label={t('TwilioVoiceCallScreen.speaker')}
      isOn={isOn}
      onPress={toggle}
    />
  );
};

type SwitchProps = {
  icon: ComponentType<{ color: string }>;
  label: string;
  isOn: boolean;
  onPress: () => void;
};

/**
 * The icon is renamed with a capital letter because JSX takes a lower-case tag for a built-in
 * element. Switched on, the colours turn round: a dark icon on white.
 */
const CallSwitch = ({ icon: Icon, isOn, ...button }: SwitchProps) => (
  <CallButton {...button} isOn={isOn} color={isOn ? Colors.white : OFF_COLOR}>
    <Icon color={isOn ? Colors.gray_2 : Colors.white} />
  </CallButton>
);

const OFF_COLOR = Colors.light_22;

const styles = StyleSheet.create({
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: 12,
  },
});
