import { PrimaryButton } from '../Components/buttons/PrimaryButton';
import { Notice, RoomNotice, type Texts } from './RoomNotice';
import type { MeetingStay } from './useMeetingStay';

const texts: Texts = {
  reconnecting: 'VideoVisit.reconnecting',
  lost: 'Meeting.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'Meeting.ended',
  removed: 'Meeting.removed',
  duplicate: 'TwilioWebRTC.alertDuplicate',
};

type Props = { stay: Pick<MeetingStay, 'token' | 'trouble' | 'joinRoom'> };

/** What stands between the doctor and his meeting, and the way back in where there is one */
export const MeetingTrouble = ({ stay: { token, trouble, joinRoom } }: Props) => (
  <>
    {token.error ? (
      <Notice tx="TwilioWebRTC.alertJoin">
        <PrimaryButton tx="common.reload" onPress={() => void token.refetch()} />
      </Notice>
    ) : null}
    {trouble ? <RoomNotice trouble={trouble} texts={texts} onJoin={joinRoom} /> : null}
  </>
);
