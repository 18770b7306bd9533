import type { RoomLine } from './RoomLine';
import {
  everybody,
  type Peer,
  type RecordingOptions,
  type RoomNotes,
  type StreamOptions,
  type Track,
  type TrackKind,
} from './records';

/**
 * What a member can ask of the room. Each method resolves with true once it is done (the room then
 * reports it to everybody), with false if his role doesn't allow it, and with nothing if the room
 * can't be reached.
 */
export class RoomRequests {
  private readonly line: () => RoomLine | undefined;

  constructor(line: () => RoomLine | undefined) {
    this.line = line;
  }

  /**
   * Resolves with the message's id, with null if its recipient has left, or with nothing if no
   * answer came. In that case send it again with the same id: nobody gets it twice. The sender
   * receives no event for his own message.
   */
  async sendMessage(text: string, id?: string, recipient = everybody) {
    return this.line()?.ask((socket, key) =>
      socket.emitWithAck('say', key, text, recipient, id ?? null),
    );
  }

  async describe(changes: { name?: string; metadata?: string }) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('describe', key, changes));
  }

  /** Without `isForced` the other is asked first. */
  async changeRole({ peerID }: Peer, role: string, isForced: boolean) {
    return this.line()?.ask((socket, key) =>
      socket.emitWithAck('changeRole', key, peerID, role, isForced),
    );
  }

  /** For everybody who has one of these roles */
  async changeRoles(roles: readonly string[], role: string) {
    return this.line()?.ask((socket, key) =>
      socket.emitWithAck('changeRoles', key, [...roles], role),
    );
  }

  /** Takes the role that was proposed last. */
  async acceptRoleChange() {
    return this.line()?.ask((socket, key) => socket.emitWithAck('acceptRole', key));
  }

  /** Mutes somebody else; to unmute he is only asked. */
  async setTrackMuted({ peerID }: Peer, { trackId }: Track, mute: boolean) {
    return this.line()?.ask((socket, key) =>
      socket.emitWithAck('muteTrack', key, peerID, trackId, mute),
    );
  }

  /** The microphones or the cameras of everybody in a role; to unmute they are only asked. */
  async setRoleMuted(role: string, type: TrackKind, mute: boolean) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('muteRole', key, role, type, mute));
  }

  /** For everybody, also those who come later */
  async note(name: keyof RoomNotes, value: string | null) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('note', key, name, value));
  }

  async removePeer({ peerID }: Peer) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('removePeer', key, peerID));
  }

  /** For everybody, and for good */
  async endRoom() {
    return this.line()?.ask((socket, key) => socket.emitWithAck('endRoom', key));
  }

  /** Viewers see the room from now on. */
  async startStream(options?: StreamOptions) {
    return this.line()?.ask((socket, key) =>
      socket.emitWithAck('startStream', key, options ?? null),
    );
  }

  /** Records the room, or sends its picture on to other services. */
  async startRecording(options: RecordingOptions) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('startRecording', key, options));
  }

  async endRecording() {
    return this.line()?.ask((socket, key) => socket.emitWithAck('endRecording', key));
  }

  /** Its viewers see the room no longer. */
  async endStream() {
    return this.line()?.ask((socket, key) => socket.emitWithAck('endStream', key));
  }
}
