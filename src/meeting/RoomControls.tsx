import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import type { Peer } from '../platform/videoRooms/records';
import { Colors } from '../utils/colors';
import { MeetingButton } from './MeetingButton';
import { OwnDeviceButton } from './OwnDeviceButton';
import type { RoomAccess } from './useRoom';

type Props = {
  room?: RoomAccess;
  localPeer?: Peer;
  onEnd: () => void;
  /** Further buttons of this size; then all stand closer together. */
  size?: number;
  children?: ReactNode;
};

/** Leaves the room, and switches the doctor's own camera and microphone. */
export const RoomControls = ({ room, localPeer, onEnd, size, children }: Props) => {
  const t = useText();
  return (
    <View style={[styles.buttons, !!children && styles.close]}>
      <MeetingButton
        size={size}
        label={t('CallScreen2.endCall')}
        color={Colors.red_535}
        picture={Images.END_CALL}
        onPress={onEnd}
      />
      <OwnDeviceButton type="video" room={room} localPeer={localPeer} size={size} />
      <OwnDeviceButton type="audio" room={room} localPeer={localPeer} size={size} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 24, justifyContent: 'center', paddingVertical: 16 },
  // Six of them fit on the narrowest phone.
  close: {
    alignSelf: 'center',
    gap: 0,
    justifyContent: 'space-evenly',
    maxWidth: 372,
    width: '100%',
  },
});
