import { conferenceRooms } from '../conferences/samples.ts';
import { accountById } from '../doctors/accounts.ts';
import { type Call, refusal } from '../router.ts';
import { circles, membershipOf, roles, statuses, types } from './circles.ts';

type GivenId = number | string | null | undefined;

const roomOf = (id: GivenId) => conferenceRooms.find((room) => room.id === Number(id));

/** A circle or a conference room; some requests serve both. */
export const placeOf = (id: GivenId) => circles.byId(id) ?? roomOf(id);

/** Whoever is registered for a conference is in all of its rooms. */
const isRegistered = (roomId: GivenId, accountId: number) => {
  const room = roomOf(roomId);
  const account = accountById(accountId);
  return !!room && !!account?.doctor.conferences.includes(room.conference_id);
};

/** What a doctor may do in a circle or a conference room. */
export const rightsIn = (circleId: GivenId, accountId: number) => {
  const circle = circles.byId(circleId);
  const own = circle && membershipOf(circle.id, accountId);
  const isOwner = placeOf(circleId)?.created_by === accountId;
  const isMember = circle ? own?.status === statuses.joined : isRegistered(circleId, accountId);
  return {
    /** Invites doctors, changes and deletes the circle, plans sessions. */
    isOwner,
    /** Reads members, documents, sessions and forum, and adds to them. */
    isMember,
    /** Decides on requests, invites patients, takes members and invitations out. */
    admits: isOwner || (isMember && circle?.type === types.open && own?.role !== roles.patient),
    /** Sees who wrote an anonymous post. */
    seesAuthors: isOwner || (isMember && own?.role === roles.admin),
  };
};

type CircleRights = ReturnType<typeof rightsIn>;

/** The circle of a request, for whoever has the right. */
export const circleFor = ({ account }: Call, id: GivenId, right: keyof CircleRights) => {
  const place = placeOf(id) ?? circles.get(id);
  if (!rightsIn(id, account.id)[right])
    throw refusal(403, { message: 'Bạn không có quyền làm việc này trong Circle.' });
  return place;
};
