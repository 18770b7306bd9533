/*
 * Explains with one text why the doctor is out of the stream, and adds a button calling onJoin
 * when the connection was lost or joining was refused.
 */
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import type { TextKey } from '../../../../i18n/textKey';
import { Notice } from '../../../../meeting/RoomNotice';
import type { RoomTrouble } from '../../../../meeting/useRoomTiles';

/**
 * The Record type demands a text for each kind of trouble, so a new kind won't compile until it
 * has one here.
 */
const texts: Record<RoomTrouble, TextKey> = {
  reconnecting: 'VideoVisit.reconnecting',
  lost: 'LiveStream.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'LiveStream.over',
  removed: 'LiveStream.over',
  duplicate: 'TwilioWebRTC.alertDuplicate',
};

type Props = { trouble: RoomTrouble; onJoin: () => void };

/** Why the doctor isn't among the viewers, and the way back where there is one. */
export const StreamNotice = ({ trouble, onJoin }: Props) => (
  <Notice tx={texts[trouble]}>
    {trouble === 'lost' || trouble === 'refused' ? (
      <PrimaryButton tx="common.reload" onPress={onJoin} />
    ) : null}
  </Notice>
);
