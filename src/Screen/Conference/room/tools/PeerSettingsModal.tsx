/*
 * Shows a sheet of entries for one person, built from the node's peer and track and from the role
 * of the local peer. Entries that send a request close the sheet and leave the outcome to
 * tellIfFailed, while volume and video quality hand over to another tool through onOpen. For the
 * local peer the sheet holds just the name and the role.
 */
import { StyleSheet } from 'react-native';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { Images } from '../../../../Image/Images';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import type { Track, TrackKind } from '../../../../platform/videoRooms/records';
import { RoomSheet } from '../parts/RoomSheet';
import { roleText } from '../people';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { tellIfFailed } from '../tellIfFailed';
import type { ToolProps } from './RoomTool';

const devices = {
  audio: { ask: 'VideoConference.requestMic', off: 'VideoConference.offMic' },
  video: { ask: 'VideoConference.requestCam', off: 'VideoConference.offCam' },
} as const;

const pictures = {
  audio: { muted: Images.MUTE, open: Images.UNMUTE },
  video: { muted: Images.NO_CAMERA, open: Images.CAMERA },
} as const;

type Props = ToolProps & { node: PeerTrackNode };

/** What the doctor may do about somebody in the room */
export const PeerSettingsModal = ({ room, localPeer, node, onClose, onOpen }: Props) => {
  // This track belongs to the tile and decides whether the quality entry is enabled. The mute
  // entries work with the peer's own audioTrack and videoTrack instead.
  const { peer, track } = node;
  const { permissions, name: ownRole } = localPeer.role;

  // The request has already been started when it arrives here, because arguments are evaluated
  // before the call. The sheet closes at once and does not wait for the answer.
  const ask = (request: Promise<boolean | undefined>) => {
    onClose();
    void tellIfFailed(request);
  };

  const deviceEntry = (type: TrackKind, device?: Track) => {
    // A missing device counts as muted, since undefined !== false is true; its entry shows the
    // muted picture and is disabled. With an open track isMuted is false, so a press sends true
    // and mutes it.
    const isMuted = device?.isMuted !== false;
    return (
      <MenuEntry
        key={type}
        icon={pictures[type][isMuted ? 'muted' : 'open']}
        tx={devices[type][isMuted ? 'ask' : 'off']}
        color={roomColors.text}
        disabled={!device}
        onPress={() => device && ask(room.requests.setTrackMuted(peer, device, !isMuted))}
      />
    );
  };

  return (
    <RoomSheet visible onClose={onClose} title={peer.isLocal ? `${peer.name} (You)` : peer.name}>
      <TranslatedText tx={roleText(peer.role.name)} style={styles.role} />
      {!peer.isLocal && ownRole === 'presenter'
        ? [deviceEntry('audio', peer.audioTrack), deviceEntry('video', peer.videoTrack)]
        : null}
      {!peer.isLocal && permissions.removeOthers ? (
        <MenuEntry
          icon={Images.LOGOUT}
          tx="VideoConference.removePeer"
          color={roomColors.text}
          onPress={() => ask(room.requests.removePeer(peer))}
        />
      ) : null}
      {peer.isLocal ? null : (
        <>
          <MenuEntry
            icon={Images.VOLUME_HIGH}
            tx="VideoConference.changeVolume"
            color={roomColors.text}
            onPress={() => onOpen({ tool: 'volume', peerID: peer.peerID })}
          />
          <MenuEntry
            icon={Images.SETTING}
            tx="VideoConference.videoQuality"
            color={roomColors.text}
            disabled={!track || track.isMuted}
            onPress={() => onOpen({ tool: 'streamingQualitySetting', nodeId: node.id })}
          />
        </>
      )}
    </RoomSheet>
  );
};

const styles = StyleSheet.create({
  role: { ...roomTexts.quiet, paddingBottom: 8, paddingHorizontal: 16 },
});
