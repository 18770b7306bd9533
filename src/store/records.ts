import type { Me } from '../api/records/account';
import type { ChatListSummary } from '../api/records/chatLookups';
import type { EcomSupplier } from '../api/records/market';
import type { MdtRoom } from '../api/records/mdtRooms';

/** The signed-in doctor; a session exists while `jwtToken` is set. */
export type Session = {
  jwtToken: string;
  /** The account, which calls and chats use. */
  userID: number;
  /** The doctor record, which appointments and the profile use. */
  doctorID: number;
  name: string;
  avatar: string | null;
  phone: string;
  code: string;
};

export type SecondBackEndTokens = { accessToken: string; refreshToken: string };

export type SendbirdToken = {
  sendBirdToken?: string | null;
  sendBirdTokenExpiresAt?: string | number | null;
};

export type DoctorInfo = Partial<Me>;

export type Supplier = EcomSupplier;

/** Of the older chat */
export type ChatList = Partial<ChatListSummary> & Record<string, unknown>;

export type VoiceInfo = {
  callerName: string;
  status: string;
  visible: boolean;
  toName?: string;
  avatar?: string | null;
  showTime?: boolean;
  callSid?: string;
};

export type MeetInfo = {
  visible: boolean;
  /** The room that the doctor is in */
  roomDetail?: Pick<MdtRoom, 'id' | 'name'> & Partial<MdtRoom>;
  selectDate?: string | Date;
  is_meeting?: boolean;
  /** Without slides */
  isPlain?: boolean;
  /** A small card, while the doctor looks something up */
  isShrunk?: boolean;
  isVideoEnabled?: boolean;
  isAudioEnabled?: boolean;
  room100ms_id?: string;
};
