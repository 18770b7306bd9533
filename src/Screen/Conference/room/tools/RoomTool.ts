import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import type { RoomClient } from '../../../../platform/videoRooms/RoomClient';
import type { Peer, Track } from '../../../../platform/videoRooms/records';

export type ListStyle = {
  tool: 'sorting' | 'layout';
  data: readonly string[];
  selectedItem?: string;
  onItemSelected: (item: string) => void;
};

/** Lies over the room like its other parts; no control of the room opens one. */
export type RoomTool =
  | { tool: 'peerSettings'; node: PeerTrackNode }
  | { tool: 'streamingQualitySetting'; track: Track }
  | ListStyle
  | { tool: 'volume' | 'changeRole'; peer: Peer }
  | {
      tool:
        | 'changeName'
        | 'changeTrackStateRole'
        | 'bulkRoleChange'
        | 'switchAudioOutput'
        | 'hlsPlayerAspectRatio'
        | 'rtcStats'
        | 'endRoom'
        | 'endHlsStreaming';
    };

/** What each of them works with */
export type ToolProps = {
  room: RoomClient;
  localPeer: Peer;
  /** The doctor himself, too */
  peers: readonly Peer[];
  onClose: () => void;
  /** In place of this one */
  onOpen: (tool: RoomTool) => void;
};
