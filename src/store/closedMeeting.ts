import type { MeetInfo } from './records';

/** Of no room. Whoever shows the meeting leaves it when this is stored. */
export const closedMeeting: MeetInfo = {
  visible: false,
  roomDetail: undefined,
  selectDate: undefined,
  is_meeting: undefined,
  isPlain: undefined,
  isShrunk: undefined,
  isVideoEnabled: undefined,
  isAudioEnabled: undefined,
  room100ms_id: undefined,
};
