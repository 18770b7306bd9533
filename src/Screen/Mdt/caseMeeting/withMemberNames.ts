import type { MdtMember } from '../../../api/records/mdtRooms';
import type { Nodes } from '../../../meeting/peerTrackNodes';
import { memberName } from '../records';

/** Takes people's names from the room's list of members. Those who aren't on it keep their own. */
export const withMemberNames = (
  nodes: Nodes,
  ownName: string,
  members: readonly MdtMember[] = [],
): Nodes =>
  nodes.map((node) => {
    const member = members.find(({ doctor }) => String(doctor?.user_id) === node.peer.identity);
    const name = node.peer.isLocal ? ownName : member && memberName(member);
    return name ? { ...node, peer: { ...node.peer, name } } : node;
  });
