import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import type { RoomClient } from '../platform/videoRooms/RoomClient';
import type { Peer } from '../platform/videoRooms/records';
import { Colors } from '../utils/colors';
import { RoundButton } from './RoundButton';
import { stageColors } from './stageColors';
import { useIsOnPhone } from './useIsOnPhone';

type Props = {
  room?: RoomClient;
  localPeer?: Peer;
  onEnd: () => void;
  /** Further buttons of this size; then all stand closer together. */
  size?: number;
  children?: ReactNode;
};

/** Leaves the room, and switches the doctor's own camera and microphone. */
export const RoomControls = ({ room, localPeer, onEnd, size, children }: Props) => {
  const t = useText();
  const isOnPhone = useIsOnPhone();
  const { audioTrack, videoTrack } = localPeer ?? {};
  const hasPicture = videoTrack?.isMuted === false;
  const hasSound = audioTrack?.isMuted === false;
  return (
    <View style={[styles.buttons, !!children && styles.close]}>
      <RoundButton
        size={size}
        label={t('CallScreen2.endCall')}
        color="#EA4335"
        picture={Images.END_CALL}
        onPress={onEnd}
      />
      <RoundButton
        size={size}
        label={t('CallScreen2.camera')}
        color={hasPicture ? stageColors.panel : Colors.white}
        picture={hasPicture ? Images.CAMERA : Images.NO_CAMERA}
        isOn={hasPicture}
        disabled={!videoTrack}
        onPress={() => room?.setMuted('video', hasPicture)}
      />
      <RoundButton
        size={size}
        label={t('CallScreen2.micro')}
        color={hasSound ? stageColors.panel : Colors.white}
        picture={hasSound ? Images.UNMUTE : Images.MUTE}
        isOn={hasSound}
        disabled={!audioTrack || isOnPhone}
        onPress={() => room?.setMuted('audio', hasSound)}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 24, justifyContent: 'center', paddingVertical: 16 },
  close: { gap: 12 },
});
