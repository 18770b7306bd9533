import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useRoomSettings } from '../../../store/roomSettings';
import { ConferenceRoom } from '../room/ConferenceRoom';
import { roomColors } from '../room/roomColors';
import { useTakenRoom } from '../shared/useTakenRoom';
import { JoinFrame } from './JoinFrame';
import { PreviewModal } from './PreviewModal';

/**
 * Restores the settings for microphone and camera afterwards: what the doctor chooses here is for
 * this room only, and he may enter the next one without a preview.
 */
const useDevicesOfThisRoom = () =>
  useEffect(() => {
    const { isAudioEnabled, isVideoEnabled } = useRoomSettings.getState();
    return () => useRoomSettings.setState({ isAudioEnabled, isVideoEnabled });
  }, []);

/** The doctor looks at himself before he enters the conference room that has let him in. */
export default function Welcome() {
  const room = useTakenRoom();
  const [isInside, setInside] = useState(() => useRoomSettings.getState().skipPreview);
  useDevicesOfThisRoom();

  if (room && !isInside)
    return (
      <JoinFrame title={room.circleName}>
        <PreviewModal role={room.role} join={() => setInside(true)} />
      </JoinFrame>
    );
  return (
    <View style={styles.screen}>{room ? <ConferenceRoom room={room} /> : <LoadingOverlay />}</View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: roomColors.background, flex: 1 } });
