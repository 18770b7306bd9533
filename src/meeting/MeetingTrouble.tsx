import { PrimaryButton } from '../Components/buttons/PrimaryButton';
import type { TextKey } from '../i18n/textKey';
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

type Stay = Pick<MeetingStay, 'token' | 'trouble' | 'joinRoom'>;

/** For where there is no room for more than a word */
export const troubleText = ({ token, trouble }: Stay): TextKey | undefined => {
  if (token.error) return 'TwilioWebRTC.alertJoin';
  return trouble && texts[trouble];
};

/** What stands between the doctor and his meeting, and the way back in where there is one */
export const MeetingTrouble = ({ stay: { token, trouble, joinRoom } }: { stay: Stay }) => (
  <>
    {token.error ? (
      <Notice tx="TwilioWebRTC.alertJoin">
        <PrimaryButton tx="common.reload" onPress={() => void token.refetch()} />
      </Notice>
    ) : null}
    {trouble ? <RoomNotice trouble={trouble} texts={texts} onJoin={joinRoom} /> : null}
  </>
);
