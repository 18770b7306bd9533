import type { RoomAccess } from '../../../../meeting/useRoom';
import type { Peer, RoomNotes } from '../../../../platform/videoRooms/records';

export type ListStyle = {
  tool: 'sorting' | 'layout';
  data: readonly string[];
  selectedItem?: string;
  onItemSelected: (item: string) => void;
};

export type Offer = {
  tool: 'alert';
  title: string;
  buttons: readonly { text: string; type?: string; onPress?: () => void }[];
  screen?: string;
};

export type NameWish = {
  tool: 'userId';
  join: (name: string) => void;
  userName?: string;
  screen?: string;
};

/** The dialogs for tools of the room. No control of the room opens any of them. */
export type RoomTool =
  | { tool: 'peerSettings' | 'streamingQualitySetting' | 'snapshot'; nodeId: string }
  | ListStyle
  | Offer
  | NameWish
  | { tool: 'volume' | 'changeRole'; peerID: string }
  | {
      tool:
        | 'changeName'
        | 'changeTrackStateRole'
        | 'bulkRoleChange'
        | 'switchAudioOutput'
        | 'changeAudioMode'
        | 'audioMixingMode'
        | 'setAudioShareVolume'
        | 'hlsPlayerAspectRatio'
        | 'rtcStats'
        | 'endRoom'
        | 'hlsStreaming'
        | 'endHlsStreaming'
        | 'recording';
    };

/** What each of them works with */
export type ToolProps = {
  room: RoomAccess;
  localPeer: Peer;
  /** The doctor himself, too */
  peers: readonly Peer[];
  notes: RoomNotes;
  roomId?: string;
  onClose: () => void;
  /** Opens another tool in place of this one. */
  onOpen: (tool: RoomTool) => void;
};
