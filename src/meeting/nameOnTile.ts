import type { useText } from '../i18n/useText';
import type { PeerTrackNode } from './peerTrackNodes';

/** Whose picture it is, and whether it is his shared screen */
export const nameOnTile = ({ peer, track }: PeerTrackNode, t: ReturnType<typeof useText>) =>
  track?.source === 'screen' ? peer.name + t('TwilioWebRTC.isPresenting') : peer.name;
