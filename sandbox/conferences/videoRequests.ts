/*
 * Keeps who sits in which video room of a circle or a conference, and with what role, and answers
 * the three requests about it. The sample modules are imported for their effect and must have run
 * before the loops below, which open the rooms that already have a video id and copy the roles of
 * circle members into seats. After that a doctor asks for his seat, then takes the usual role in
 * it, while an owner can make a video room. The table of seats is shared by all of this.
 */
import type { CircleMember } from '../../src/api/records/circles.ts';
import { circleMemberships, circles, onMembership } from '../circles/circles.ts';
import { circleFor, rightsIn } from '../circles/rights.ts';
import '../circles/samples.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { type Call, type Requests, refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { createMeetingRoom } from '../videoRooms/rooms.ts';
import './audienceSamples.ts';
import { conferenceRooms } from './samples.ts';

/** What somebody is in the video room of a circle or a conference. */
type Seat = { id: number; placeId: number; accountId: number; role?: string };

const seats = new Table<Seat>(88_801);

const seatIn = (placeId: number, accountId: number) =>
  seats.rows.find((seat) => seat.placeId === placeId && seat.accountId === accountId);

/**
 * The function is handed to the meeting room and looks the seat up when it is called, so a role
 * given after the opening still counts.
 */
const openVideoRoom = (placeId: number, roomId: string, ownerId = 0) =>
  createMeetingRoom(roomId, ownerId, (accountId) => {
    // Membership is checked before the seat, so a seat alone gives no role to somebody who is not
    // a member.
    if (!rightsIn(placeId, accountId).isMember) return [];
    // His own role comes first and guest second: the demo doctor gets e-v and guest in room 8604.
    // Without a role in the seat both are guest.
    return [seatIn(placeId, accountId)?.role ?? 'guest', 'guest'];
  });

for (const { id, one_hundred_ms_conf_id } of [...conferenceRooms, ...circles.rows])
  if (one_hundred_ms_conf_id) openVideoRoom(id, one_hundred_ms_conf_id);

for (const { circle_id, userId, one_hundred_ms_role } of circleMemberships.rows)
  if (userId && one_hundred_ms_role) {
    // The membership keeps its roles as JSON text; only the one for the conference is copied.
    const role = JSON.parse(one_hundred_ms_role).conference;
    seats.add({ placeId: circle_id, accountId: userId, role });
  }

/** Else a speaker who was taken out would be one again as soon as somebody lets him in. */
onMembership(({ circle_id, userId = 0 }, isIn) => {
  const seat = isIn ? undefined : seatIn(circle_id, userId);
  if (seat) seats.remove(seat);
});

/** The organisers have given the demo doctor a part in two rooms. */
const demoAccount = accountOf(doctors.anh).id;
// Other doctors own both rooms, so the usual role here would be guest. As these seats have a role
// from the start, takeSeat leaves it as it is.
seats.add({ placeId: 8604, accountId: demoAccount, role: 'e-v' });
seats.add({ placeId: 8605, accountId: demoAccount, role: 'panelist' });

const viewOfSeat = ({ id, placeId, accountId, role }: Seat): CircleMember => ({
  id,
  circle_id: placeId,
  user_id: accountId,
  role: 2,
  status: 2,
  user_info: {},
  ...(role && { one_hundred_ms_role: JSON.stringify({ conference: role, livestream: null }) }),
});

const placeFor = (call: Call, id: unknown) => {
  const place = circleFor(call, Number(id), 'isMember');
  return { place, isOwner: place.created_by === call.account.id };
};

const ownSeat = (call: Call) => {
  const { place } = placeFor(call, call.body.circle_id);
  const accountId = call.account.id;
  // Asking again gives the same seat back, so an account does not get a second one in the same
  // place.
  return viewOfSeat(seatIn(place.id, accountId) ?? seats.add({ placeId: place.id, accountId }));
};

/** Everybody may take the usual role himself, but no other. */
const takeSeat = (call: Call) => {
  const seat = seats.byId(call.body.circle_member_id);
  // An unknown seat id ends here too, since a missing seat has no account that could match.
  if (seat?.accountId !== call.account.id) throw refusal(403, { message: 'Not your seat' });
  const { isOwner } = placeFor(call, seat.placeId);
  const usual = isOwner ? 'presenter' : 'guest';
  if (JSON.parse(call.body.role).conference !== usual)
    throw refusal(403, { message: 'The organisers give this role' });
  // Only fills an empty role. Somebody with the seat e-v who asks for guest passes the check above
  // but stays e-v, and the answer shows him that.
  seat.role ??= usual;
  return { data: viewOfSeat(seat) };
};

const makeVideoRoom = (call: Call) => {
  const { place, isOwner } = placeFor(call, call.params.id);
  if (!isOwner) throw refusal(403, { message: 'The owner makes the room' });
  // The right side runs only while there is no id, so a second request makes no second room.
  place.one_hundred_ms_conf_id ??= openVideoRoom(place.id, `conference-${place.id}`).id;
  return {};
};

export const videoRequests: Requests = {
  'POST api/go/circle/doctor/create/roomConference/:id': makeVideoRoom,
  'POST api/go/circle/doctor/role/conference': ownSeat,
  'PUT api/go/circle/doctor/assign': takeSeat,
};
