import type { RoomAccess } from '../../../../meeting/useRoom';
import type { Peer, RoomNotes } from '../../../../platform/videoRooms/records';

export type ListStyle = {
  tool: 'sorting' | 'layout';
  data: readonly string[];
  selectedItem?: string;
  onItemSelected: (item: string) => void;
};

/** Lies over the room like its other parts; no control of the room opens one. */
export type RoomTool =
  | { tool: 'peerSettings' | 'streamingQualitySetting'; nodeId: string }
  | ListStyle
  | { tool: 'volume' | 'changeRole'; peerID: string }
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
  room: RoomAccess;
  localPeer: Peer;
  /** The doctor himself, too */
  peers: readonly Peer[];
  notes: RoomNotes;
  onClose: () => void;
  /** In place of this one */
  onOpen: (tool: RoomTool) => void;
};
