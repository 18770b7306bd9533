import { Image, Modal, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import type { VoiceInfo } from '../../../store/records';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { windowHeight } from '../../../utils/window';
import { CallButton, END_COLOR } from './CallButton';
import { NoMicrophone } from './NoMicrophone';
import { VoiceCallTimer } from './VoiceCallTimer';

type Props = {
  voiceInfo: VoiceInfo;
  isSpeakerOn: boolean;
  isMicrophoneOn: boolean;
  toggleSpeaker: () => void;
  toggleMicrophone: () => void;
  hangUp: () => void;
};

/** The call as an iPhone shows it inside the app, beside its own call screen. */
export const InCallModal = ({ voiceInfo, ...props }: Props) => {
  const t = useText();
  const { avatar, status, toName, showTime, visible } = voiceInfo;
  const picture = avatar ? avatarUrl(avatar) : Images.DEFAULT_DOCTOR;
  const isMicrophoneOn = !useStore(noMicrophone) && props.isMicrophoneOn;
  const isOver = status === t('TwilioVoiceCallScreen.endCalling');

  return (
    <Modal visible={visible} animationType="fade">
      <Image source={picture} blurRadius={10} style={styles.background} />
      <View style={styles.veil} />
      <View style={styles.person}>
        <View style={styles.rings}>
          <Image source={Images.WAITING_GIF} style={StyleSheet.absoluteFill} />
          <Image source={picture} style={styles.picture} />
        </View>
        <Text style={styles.name}>{toName}</Text>
        {showTime ? <VoiceCallTimer /> : null}
        <Text role="status" style={styles.status}>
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
    </Modal>
  );
};

const styles = StyleSheet.create({
  background: { height: '100%', position: 'absolute', width: '100%' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(1, 20, 50, 0.69)' },
  person: { alignItems: 'center', gap: 8, marginTop: windowHeight / 6 },
  rings: { alignItems: 'center', height: 280, justifyContent: 'center', width: 280 },
  picture: { backgroundColor: '#D3D3D3', borderRadius: 72, height: 144, width: 144 },
  name: {
    color: Colors.white,
    fontFamily: FontPicker.Inter.bold,
    fontSize: 20,
    textAlign: 'center',
  },
  status: { color: Colors.white, fontFamily: FontPicker.normal, fontSize: 16 },
  buttons: {
    bottom: 64,
    flexDirection: 'row',
    gap: 32,
    justifyContent: 'center',
    position: 'absolute',
    width: '100%',
  },
});
