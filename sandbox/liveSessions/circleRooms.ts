/*
 * Ties the video rooms to the circles: opens the rooms a circle needs, ends them when it is
 * removed, and puts out strangers when somebody leaves. Roles are worked out from the membership
 * at the moment they are asked for, so a room follows later changes without being made again.
 */
import {
  type CircleRecord,
  circles,
  membershipOf,
  onCircleRemoved,
  onMembership,
  statuses,
  types,
} from '../circles/circles.ts';
import { isInUse, isStreamed, streamRoom } from '../videoRooms/cast.ts';
import { endRoom, removeStrangers } from '../videoRooms/hosts.ts';
import { createMeetingRoom } from '../videoRooms/rooms.ts';

export const meetingOf = (circleId: number) => `circle-meet-${circleId}`;

/** The circle's own rooms: those of an open one watch a stream, those of a closed one meet. */
export const openCircleRooms = ({ id, type, live_room_id, created_by }: CircleRecord) => {
  // Nobody but a joined member gets a role; the creator gets 'broadcaster' on top.
  const rolesFor = (role: string) => (accountId: number) => {
    if (membershipOf(id, accountId)?.status !== statuses.joined) return [];
    return accountId === created_by ? [role, 'broadcaster'] : [role];
  };
  if (live_room_id) createMeetingRoom(live_room_id, 0, rolesFor('hls-viewer'));
  if (type === types.closed) createMeetingRoom(meetingOf(id), 0, rolesFor('presenter'));
};

onMembership((_, isIn) => {
  if (!isIn) removeStrangers();
});

onCircleRemoved((id) => {
  // If the record is already gone, the meeting room can still be ended, since its name needs the
  // id alone.
  const { live_room_id, one_hundred_ms_conf_id } = circles.byId(id) ?? {};
  for (const room of [meetingOf(id), live_room_id, one_hundred_ms_conf_id]) if (room) endRoom(room);
});

/** On air, or meeting */
export const isOnAir = ({ id, type, live_room_id }: CircleRecord) =>
  type === types.open ? isStreamed(live_room_id ?? '') : isInUse(meetingOf(id));

export const setOnAir = ({ live_room_id }: CircleRecord, isOn: boolean) => {
  if (live_room_id) streamRoom(live_room_id, isOn);
};
