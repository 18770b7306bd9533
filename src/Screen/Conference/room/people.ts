import type { TextKey } from '../../../i18n/textKey';
import {
  createPeerTrackNode,
  type Nodes,
  type PeerTrackNode,
} from '../../../meeting/peerTrackNodes';
import type { Peer } from '../../../platform/videoRooms/records';
import { JsonString } from '../../../utils/text';

/** What everybody in the room tells of himself */
type About = { avatar?: string; isHandRaised?: boolean; isBRBOn?: boolean };

export const aboutOf = (peer?: Pick<Peer, 'metadata'>) => JsonString<About>(peer?.metadata) ?? {};

/** Interpreters, by the role that they have in the room. Without one, the speakers are heard. */
export const cabins = ['e-v', 'f-v'] as const;
export type Cabin = (typeof cabins)[number];

const roleNames = ['presenter', 'panelist', ...cabins, 'hls-viewer'] as const;

export const roleText = (name: string): TextKey =>
  `VideoConference.${roleNames.find((known) => known === name) ?? 'guest'}`;

export const isOnStage = ({ role }: Peer) => role.name === 'presenter' || role.name === 'panelist';

/** Guests and viewers are never heard. */
export const isHeardBy = (cabin: Cabin | undefined, peer: Peer) =>
  cabin ? peer.role.name === cabin : isOnStage(peer);

/** The platform takes part as a recorder, which is nobody. */
const isPerson = ({ role }: Peer) => !role.name.startsWith('__');

/** The doctor himself first, then by what they do here. */
export const participantsOf = (peers: readonly Peer[]) =>
  peers
    .filter(isPerson)
    .toSorted((a, b) => Number(b.isLocal) - Number(a.isLocal) || a.role.priority - b.role.priority);

const rankOf = ({ peer, track }: PeerTrackNode) => {
  if (peer.isLocal) return 0;
  return track?.isMuted ? 2 : 1;
};

/** Everybody on the stage, and their shared screens: the doctor himself, then those who are seen. */
export const stageTiles = (peers: readonly Peer[]): Nodes =>
  peers
    .filter(isOnStage)
    .flatMap((peer) =>
      [peer.videoTrack, ...peer.auxiliaryTracks].map((track) => createPeerTrackNode(peer, track)),
    )
    .toSorted((a, b) => rankOf(a) - rankOf(b));

/** The host has put his picture, or his voice, in the spotlight. */
export const isInSpotlight = ({ peer, track }: PeerTrackNode, spotlight?: string | null) =>
  !!spotlight &&
  (track?.trackId === spotlight ||
    (track?.source !== 'screen' && peer.audioTrack?.trackId === spotlight));

const isScreen = ({ track }: PeerTrackNode) => track?.source === 'screen';

/** Whoever is in the spotlight has the first page to himself, a shared screen the next. */
export const gridPages = (tiles: Nodes, size: number, spotlight?: string | null): Nodes[] => {
  const inSpotlight = tiles.filter((tile) => isInSpotlight(tile, spotlight));
  const others = tiles.filter((tile) => !inSpotlight.includes(tile));
  const pages = [...inSpotlight, ...others.filter(isScreen)].map((tile) => [tile]);
  const regular = others.filter((tile) => !isScreen(tile));
  for (let start = 0; start < regular.length; start += size)
    pages.push(regular.slice(start, start + size));
  return pages;
};
