/*
 * Shows buttons for the doctor's own microphone and camera, in a centred row or floating in the
 * lower right corner. The local peer's tracks decide which of them appear.
 */
import { StyleSheet, View } from 'react-native';
import { OwnDeviceButton } from '../../../../meeting/OwnDeviceButton';
import type { RoomAccess } from '../../../../meeting/useRoom';
import type { Peer } from '../../../../platform/videoRooms/records';

type Props = { room?: RoomAccess; localPeer?: Peer; isFloating: boolean };

/** The devices that the doctor's role may use here; a guest has none. */
export const DeviceBar = ({ room, localPeer, isFloating }: Props) => {
  // Looks up `audioTrack` and `videoTrack`; a peer with only the first gets one button. Before
  // there is a local peer, the list is empty.
  const types = (['audio', 'video'] as const).filter((type) => localPeer?.[`${type}Track`]);
  // Returns nothing at all, because an empty bar would still take up height with its padding.
  if (types.length === 0) return null;
  return (
    <View style={[styles.bar, isFloating && styles.floating]}>
      {types.map((type) => (
        <OwnDeviceButton key={type} type={type} room={room} localPeer={localPeer} size={52} />
      ))}
    </View>
  );
};

/**
 * `floating` takes the bar out of the layout, so the picture beneath can use the full height.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 32, justifyContent: 'center', paddingVertical: 12 },
  floating: { bottom: 15, gap: 16, position: 'absolute', right: 15 },
});
