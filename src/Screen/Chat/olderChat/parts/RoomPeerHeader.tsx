import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import type { Peer } from '../records';
import { PeerAvatar } from './PeerAvatar';

/** Of a conversation with one colleague */
export const RoomPeerHeader = ({ peer }: { peer: Peer }) => (
  <HeaderCustom
    showBack
    title={peer.name || peer.email}
    LeftComponents={<PeerAvatar peer={peer} size={30} />}
  />
);
