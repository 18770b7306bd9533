import { RoomNotice, type Texts } from './RoomNotice';
import type { Room } from './useRoom';

export const meetingTexts: Texts = {
  lost: 'Meeting.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'Meeting.ended',
  removed: 'Meeting.removed',
  duplicate: 'TwilioWebRTC.alertDuplicate',
};

/** What stands between the doctor and his meeting, and the way back in where there is one */
export const MeetingTrouble = ({ stay }: { stay: Pick<Room, 'trouble' | 'joinAgain'> }) =>
  stay.trouble ? (
    <RoomNotice trouble={stay.trouble} texts={meetingTexts} onJoin={stay.joinAgain} />
  ) : null;
