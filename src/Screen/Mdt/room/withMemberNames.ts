import type { MdtMember } from '../../../api/records/mdtRooms';
import type { Nodes } from '../../../meeting/peerTrackNodes';
import { memberName } from '../records';

/** People are called as the room's list calls them; those it lacks as they call themselves. */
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
