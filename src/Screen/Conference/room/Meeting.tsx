/*
 * Shows the room supplied by `useTakenRoom`, and a loading overlay as long as there is none.
 */
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useTakenRoom } from '../shared/useTakenRoom';
import { ConferenceRoom } from './ConferenceRoom';
import { roomColors } from './roomColors';

/** The video room that the doctor has just been let into. */
export default function Meeting() {
  // The token is the key of `ConferenceRoom`, so a room with another token is mounted anew and the
  // stay in the old one ends.
  const room = useTakenRoom();
  return (
    <View style={styles.screen}>
      {room ? <ConferenceRoom key={room.room_token} room={room} /> : <LoadingOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: roomColors.background, flex: 1 } });
