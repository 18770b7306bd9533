import type { RoomLine } from './RoomLine';
import type { Peer, Recipient, RoomNotes, Track } from './records';

/**
 * What a member asks of the room. Each gives true once it is done, and the room reports it to
 * everybody; false when his role doesn't allow it; nothing when the room is out of reach.
 */
export class RoomRequests {
  private readonly line: () => RoomLine | undefined;

  constructor(line: () => RoomLine | undefined) {
    this.line = line;
  }

  /**
   * The id of the message, or nothing when no answer came. Then it may have arrived all the same:
   * sent again under the same id, it reaches nobody twice. The sender gets no event of it.
   */
  async sendMessage(text: string, id?: string, recipient: Recipient = { type: 'broadcast' }) {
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

  /** For everybody, also those who come later */
  async note(name: keyof RoomNotes, value: string | null) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('note', key, name, value));
  }

  async removePeer({ peerID }: Peer) {
    return this.line()?.ask((socket, key) => socket.emitWithAck('removePeer', key, peerID));
  }
}
