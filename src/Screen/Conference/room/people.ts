import type { TextKey } from '../../../i18n/textKey';
import type { Page } from '../../../meeting/pageAfter';
import { type Nodes, nodesOf, type PeerTrackNode } from '../../../meeting/peerTrackNodes';
import type { Peer } from '../../../platform/videoRooms/records';

/** Two letters, also of a name that is one word */
export const twoLettersOf = (name: string) => {
  const words = name.split(' ').filter(Boolean);
  const [first = [], second = []] = words.map((word) => [...word]);
  return [first[0], second[0] ?? first[1]].join('').toUpperCase();
};

/** Interpreters, by the role that they have in the room. Without one, the speakers are heard. */
export const cabins = ['e-v', 'f-v'] as const;
export type Cabin = (typeof cabins)[number];

export const isCabin = (role: string) => cabins.some((cabin) => cabin === role);

const roleNames = [
  'presenter',
  'panelist',
  ...cabins,
  'interpreter',
  'translator',
  'hls-viewer',
] as const;

export const roleText = (name: string): TextKey =>
  `VideoConference.${roleNames.find((known) => known === name) ?? 'guest'}`;

/** Whether this role is seen and heard on the stage. */
export const isSpeaker = (role: string) => role === 'presenter' || role === 'panelist';

const isOnStage = ({ role }: Peer) => isSpeaker(role.name);

/** Whoever only listens may choose an interpreter, and raise his hand. */
export const isGuest = ({ role }: Peer) => role.name === 'guest';

/** The interpreters of a cabin, who take turns */
export const voicesOf = (cabin: Cabin, peers: readonly Peer[]) =>
  peers.filter(({ role }) => role.name === cabin);

export const isSilent = (cabin: Cabin, peers: readonly Peer[]) =>
  voicesOf(cabin, peers).every(({ audioTrack }) => audioTrack?.isMuted !== false);

/** Guests and viewers are never heard. */
export const isHeardBy = (cabin: Cabin | undefined, peer: Peer) =>
  cabin ? peer.role.name === cabin : isOnStage(peer);

/** The platform's own recorder also takes part, but isn't a person. */
export const isPerson = ({ role }: Pick<Peer, 'role'>) => !role.name.startsWith('__');

/** The doctor himself first, then by what they do here. */
export const participantsOf = (peers: readonly Peer[]) =>
  peers
    .filter(isPerson)
    .sort((a, b) => Number(b.isLocal) - Number(a.isLocal) || a.role.priority - b.role.priority);

const rankOf = ({ peer, track }: PeerTrackNode) => {
  if (peer.isLocal) return 0;
  return track?.isMuted ? 2 : 1;
};

/** Everybody on the stage, and their shared screens: the doctor himself, then those who are seen. */
export const stageTiles = (peers: readonly Peer[]): Nodes =>
  peers
    .filter(isOnStage)
    .flatMap(nodesOf)
    .sort((a, b) => rankOf(a) - rankOf(b));

/** The host has put this picture, or the sound that belongs to it, in the spotlight. */
export const isInSpotlight = ({ peer, track }: PeerTrackNode, spotlight?: string | null) => {
  const sounds = peer.auxiliaryTracks.filter(({ type }) => type === 'audio');
  const sound = track?.source === 'screen' ? sounds[0] : peer.audioTrack;
  return !!spotlight && [track, sound].some((shown) => shown?.trackId === spotlight);
};

/** The first of the others, or the doctor himself if he is alone */
export const tileInPicture = (pages: readonly Page[]) => {
  const tiles = pages.flatMap(({ nodes }) => nodes);
  return tiles.find(({ peer }) => !peer.isLocal) ?? tiles[0];
};

/** Whoever is in the spotlight has the first page to himself, a shared screen the next. */
export const gridPages = (tiles: Nodes, size: number, spotlight?: string | null): Page[] => {
  const weightOf = (tile: PeerTrackNode) => {
    if (isInSpotlight(tile, spotlight)) return 2;
    return tile.track?.source === 'screen' ? 1 : 0;
  };
  const alone = tiles
    // A page that gets into the spotlight counts as a new one, even if it stays where it was.
    .map((tile) => ({ id: `${tile.id} ${weightOf(tile)}`, nodes: [tile], weight: weightOf(tile) }))
    .filter(({ weight }) => weight > 0)
    .sort((a, b) => b.weight - a.weight);
  const others = tiles.filter((tile) => weightOf(tile) === 0);
  const groups: Page[] = [];
  for (let start = 0; start < others.length; start += size)
    groups.push({ id: `${size} from ${start}`, nodes: others.slice(start, start + size) });
  return [...alone, ...groups];
};
