import type { Peer } from '../platform/videoRooms/records';
import { JsonString } from '../utils/text';
import type { RoomAccess } from './useRoom';

/** What everybody in a room tells of himself */
type About = { avatar?: string; isHandRaised?: boolean; isBRBOn?: boolean };

export const aboutOf = (peer?: Pick<Peer, 'metadata'>) => JsonString<About>(peer?.metadata) ?? {};

/** Raises or lowers the doctor's hand. The room then reports his new `metadata`. */
export const switchOwnHand = (access?: RoomAccess, localPeer?: Peer) => {
  const about = aboutOf(localPeer);
  const turned = { ...about, isHandRaised: !about.isHandRaised, isBRBOn: false };
  return access?.requests.describe({ metadata: JSON.stringify(turned) });
};
