import type { Peer, TrackKind } from '../platform/videoRooms/records';
import { Colors } from '../utils/colors';
import { DeviceSwitch } from './DeviceSwitch';
import { stageColors } from './stageColors';
import { useIsOnPhone } from './useIsOnPhone';
import type { RoomAccess } from './useRoom';

type Props = {
  room?: RoomAccess;
  localPeer?: Peer;
  type: TrackKind;
  size?: number;
  /** The same whether it is on or off */
  colors?: { color: string; pressedColor: string; tint: string };
};

/** Switches the doctor's own camera or microphone. Whoever is on the phone isn't heard in a room. */
export const OwnDeviceButton = ({ room, localPeer, type, size, colors }: Props) => {
  const isOnPhone = useIsOnPhone();
  const track = localPeer?.[`${type}Track`];
  const isOn = track?.isMuted === false;
  return (
    <DeviceSwitch
      type={type}
      size={size}
      color={isOn ? stageColors.panel : Colors.white}
      {...colors}
      isOn={isOn}
      disabled={!track || (type === 'audio' && isOnPhone)}
      onPress={() => room?.devices.setMuted(type, isOn)}
    />
  );
};
