import { type Call, refusal } from '../router.ts';
import { channels } from './channels.ts';
import { notMember } from './refusals.ts';
import { userOfToken, type Viewer } from './users.ts';

/** The chat service knows its own tokens, not the session's. */
export const viewerOf = ({ request }: Call): Viewer => {
  const user = userOfToken(request.headers.authorization?.replace(/^Bearer /, ''));
  if (!user) throw refusal(401, { code: 40, message: 'The token is not valid' });
  return { id: user.id, host: request.headers.host ?? '' };
};

/**
 * The channel that a path names, for its members. For others it makes no difference whether there is one:
 * the ids of direct chats follow from their people, and anybody could look up who writes to whom.
 */
export const channelOf = (call: Call) => {
  const { id } = viewerOf(call);
  const channel = channels.get(call.params.cid ?? '');
  if (!channel?.members.has(id)) throw notMember();
  return channel;
};
