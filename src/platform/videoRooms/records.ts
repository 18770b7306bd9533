export type TrackKind = 'audio' | 'video';

export type Track = {
  trackId: string;
  type: TrackKind;
  /** `regular` is the camera or the microphone. */
  source: 'regular' | 'screen';
  isMuted: boolean;
};

export type Role = {
  name: string;
  /** The smallest comes first. */
  priority: number;
  publishSettings: { allowed: (TrackKind | 'screen')[] };
  /** What it may do to others. */
  permissions: { mute: boolean; unmute: boolean; removeOthers: boolean; changeRole: boolean };
};

/** Somebody in the room; a new one for every time he comes in. Never changed, only replaced. */
export type Peer = {
  peerID: string;
  /** The account, where the room knows it. */
  identity?: string;
  isLocal: boolean;
  /** Nothing comes from him at the moment: his picture stands still. */
  isAway: boolean;
  name: string;
  /** JSON of the app that joined, passed on as it is. */
  metadata?: string;
  role: Role;
  audioTrack?: Track;
  videoTrack?: Track;
  auxiliaryTracks: Track[];
};

export type Recipient =
  | { type: 'broadcast' }
  | { type: 'peer'; peerID: string; name: string }
  | { type: 'roles'; roles: string[] };

export const everybody: Recipient = { type: 'broadcast' };

export type RoomMessage = {
  messageId: string;
  message: string;
  time: Date;
  sender?: Peer;
  recipient: Recipient;
};

/** What everybody in a room knows, also one who comes later. */
export type RoomNotes = {
  /** The track that all should look at */
  spotlight?: string | null;
  pinnedMessage?: string | null;
  /** While the room is streamed to viewers */
  streamUrl?: string | null;
  /** When that began */
  streamedSince?: string | null;
  /** While the room is recorded, or sent on to other services */
  recordedSince?: string | null;
};

/** How a room is streamed where its service has no settings of its own for it */
export type StreamOptions = {
  /** The page that is streamed */
  meetingUrl: string;
  hasFilePerLayer: boolean;
  isOnDemand: boolean;
};

export type RecordingOptions = {
  isRecorded: boolean;
  meetingUrl?: string;
  /** Where the picture is sent on to */
  rtmpUrls?: string[];
  resolution?: { height: number; width: number };
};

/** What is heard of the doctor: his voice, the sound of what he shares, or both */
export const soundMixes = ['TALK_ONLY', 'TALK_AND_MUSIC', 'MUSIC_ONLY'] as const;
export type SoundMix = (typeof soundMixes)[number];

/** How a phone treats sound and pictures in a room */
export type Tuning = {
  /** Sound isn't cleaned as a voice is. */
  isMusic?: boolean;
  /** What sounds on a shared screen is heard with the voice. */
  isMixed?: boolean;
  isDecodedInSoftware?: boolean;
  /** The doctor's own picture gets smaller when the phone or the connection can't keep up. */
  isResized?: boolean;
};

type PeerChange =
  'joined' | 'left' | 'roleChanged' | 'metadataChanged' | 'nameChanged' | 'lineChanged';
type TrackChange = 'added' | 'removed' | 'muted' | 'unmuted';

/** Why somebody is out without having left; `duplicate` is his account on another device. */
export type Removal = 'removed' | 'ended' | 'duplicate';

export type RoomEvent =
  /** The doctor is inside. Members who were there before follow, as if they joined now. */
  | { event: 'join'; localPeer: Peer }
  | { event: 'peerUpdate'; type: PeerChange; peer: Peer }
  | { event: 'trackUpdate'; type: TrackChange; peer: Peer; track: Track }
  | { event: 'notes'; notes: RoomNotes }
  | { event: 'message'; message: RoomMessage }
  /** Something that goes with the stream, as JSON */
  | { event: 'cue'; payload: string }
  /** Whoever has asked may have left since, here and below. */
  | { event: 'roleChangeRequest'; requestedBy?: Peer; suggestedRole: Role }
  /** A host asks to unmute, or has muted. */
  | { event: 'trackStateChangeRequest'; requestedBy?: Peer; track: Track; mute: boolean }
  /** The own device can't be opened, or is gone, so its track is muted. */
  | { event: 'deviceRefused'; type: TrackKind }
  /** The room is out of reach; the client comes back by itself or ends with an error. */
  | { event: 'reconnecting' }
  | { event: 'reconnected' }
  /** The last event, as `error` is. */
  | { event: 'removedFromRoom'; reason: Removal }
  | { event: 'error'; reason: 'refused' | 'ended' | 'lost' };
