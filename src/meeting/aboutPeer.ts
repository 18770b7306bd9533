import type { Peer } from '../platform/videoRooms/records';
import { avatarUrl } from '../utils/avatarUrl';
import { isLoadable } from '../utils/isLoadable';
import { JsonString } from '../utils/text';
import type { RoomAccess } from './useRoom';

/** What everybody in a room tells of himself */
type About = { avatar?: string; isHandRaised?: boolean; isBRBOn?: boolean };

const wordsOf = (peer?: Pick<Peer, 'metadata'>) => JsonString<About>(peer?.metadata) ?? {};

const isPicture = (path: unknown) => typeof path === 'string' && isLoadable(avatarUrl(path).uri);

export const aboutOf = (peer?: Pick<Peer, 'metadata'>): About => {
  const about = wordsOf(peer);
  return isPicture(about.avatar) ? about : { ...about, avatar: undefined };
};

/** Raises or lowers the doctor's hand. The room then reports his new `metadata`. */
export const switchOwnHand = (access?: RoomAccess, localPeer?: Peer) => {
  const about = wordsOf(localPeer);
  const turned = { ...about, isHandRaised: !about.isHandRaised, isBRBOn: false };
  return access?.requests.describe({ metadata: JSON.stringify(turned) });
};
