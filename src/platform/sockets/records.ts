/** Who is on the channels. */
export type SocketSession = { jwtToken: string; userID: number; doctorID: number; name: string };

/** Names of channels; those of private ones are known to their members only. */
type ChannelName = string;

export type BroadcastServerEvents = {
  event(channel: ChannelName, name: string, payload: unknown): void;
  whisper(channel: ChannelName, name: string, payload: unknown): void;
};

export type BroadcastClientEvents = {
  ping(answer: () => void): void;
  join(channel: ChannelName): void;
  leave(channel: ChannelName): void;
  /** To everybody else on the channel. */
  whisper(channel: ChannelName, name: string, payload: object): void;
};

/** What doctors in a case-meeting room tell each other. The server vouches for the sender. */
export type RoomWhisper = {
  id?: number;
  name?: string;
  /** In the room's member list: 1 chairman, 2 member, 3 expert, 4 secretary. */
  role?: number;
  doctor_id?: number;
  /** A case, "end" for the summary, or empty for the title. */
  showing_id?: number | 'end' | null;
  show_slide?: boolean;
  language?: string;
  /** Counts the changes to what is shown, so that the latest holds on every phone. */
  turn?: number;
};

export type EcomPaymentEvent = {
  data?: { MetaData?: { vpc_OrderInfo?: string | number } };
};
