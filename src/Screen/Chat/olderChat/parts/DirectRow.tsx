/*
 * Draws a direct conversation under the name of its other party, worked out from the session, and
 * opens the room with that peer, so the room needn't look him up.
 */
import type { ConversationSummary } from '../../../../api/records/chatLookups';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useSession } from '../../../../session/useSession';
import { peerOf } from '../records';
import { ConversationRow } from './ConversationRow';
import { PeerAvatar } from './PeerAvatar';

type Props = { conversation: ConversationSummary };

export const DirectRow = ({ conversation }: Props) => {
  const { navigate } = useOwnScreen();
  const peer = peerOf(conversation, useSession() ?? {});
  const { twilio_conv_id, unread_count } = conversation;
  // Without an id there is no room to open, so no row appears. The hooks stand above this return,
  // since they must run on each render.
  if (!twilio_conv_id) return null;
  return (
    <ConversationRow
      picture={<PeerAvatar peer={peer} size={36} />}
      name={peer.name || peer.email || ''}
      unread={unread_count}
      onPress={() =>
        navigate('TwilioChatRoom', {
          channelId: twilio_conv_id,
          channelName: peer.name,
          to_user: peer,
        })
      }
    />
  );
};
