/*
 * Turns stored circles, conference rooms and memberships into the shapes the API answers with. An
 * account is first resolved to user info, and that info is then built into both the circle views
 * and the member views. What a circle view holds depends on the caller: the stream address is
 * added just for members, while the view by code is cut down from the full view. Nothing is stored
 * here; each call reads the current accounts, rights, conversations and members.
 */
import type {
  Circle,
  CircleByCode,
  CircleMember,
  CircleUserInfo,
} from '../../src/api/records/circles.ts';
import type { ConferenceRoom } from '../conferences/conferences.ts';
import { accountById } from '../doctors/accounts.ts';
import { translations } from '../doctors/translations.ts';
import { isOnAir } from '../liveSessions/circleRooms.ts';
import { conversationOfCircle } from '../olderChat/conversations.ts';
import { patientAccounts } from '../patients/persons.ts';
import { addressOf, type Call } from '../router.ts';
import { streamOf, viewerIn } from '../videoRooms/streamAddress.ts';
import { type CircleMembership, type CircleRecord, joinedMembers } from './circles.ts';
import { rightsIn } from './rights.ts';

/** What both services tell of an account. */
export const userInfoOf = (userId: number): CircleUserInfo | undefined => {
  // Accounts with a doctor profile come first; an id not found there is looked up among the
  // patients, and the result is undefined when neither has it.
  const account = accountById(userId);
  if (!account) return patientAccounts.find(({ id }) => id === userId);
  // This id is the doctor's own, not the account's. It goes into doctor_infor and is the key for
  // translations, while the outer id of the result stays userId.
  const { id, chuc_vu, work } = account.doctor;
  const { name, email, avatar } = account;
  // A null chuc_vu or work becomes undefined, so JSON leaves the key out instead of sending null.
  return {
    id: userId,
    name,
    email,
    avatar,
    doctor_infor: { id, chuc_vu: chuc_vu ?? undefined, work: work ?? undefined },
    multilang: translations.get(id),
  };
};

/**
 * Takes the call first and the record second, so one call can give a function to map over many
 * records.
 */
export const viewOfCircle =
  ({ request, account, session }: Call) =>
  (record: CircleRecord): Circle => {
    // logo is taken out because it is rebuilt below as a full address, and createdAt so that the
    // spread of circle doesn't carry it into the answer.
    const { logo, createdAt: _, ...circle } = record;
    const { live_room_id } = circle;
    const { isMember } = rightsIn(circle.id, account.id);
    // A circle without a conversation gives undefined; the empty object keeps the destructuring
    // from throwing, and twilio_conversation is then left out.
    const { sid, name } = conversationOfCircle(circle.id) ?? {};
    // Spreading false or undefined adds no key, so hls_url is absent, not empty, for a caller who
    // isn't a member or a circle without a live room. is_live_stream is 2 while on air and 1
    // otherwise.
    return {
      ...circle,
      is_live_stream: isOnAir(record) ? 2 : 1,
      ...(isMember &&
        live_room_id && { hls_url: addressOf(request, streamOf(live_room_id, viewerIn(session))) }),
      logo: logo && addressOf(request, `storage/${logo}`),
      seed_info: userInfoOf(circle.created_by),
      member_count: joinedMembers(circle.id).length,
      ...(sid && name && { twilio_conversation: { twilio_conv_id: sid, name } }),
    };
  };

/** A conference room as the screens see it that know circles only. */
export const circleOfRoom = ({
  id,
  name,
  description,
  created_by,
  one_hundred_ms_conf_id,
}: ConferenceRoom): Circle => ({
  id,
  name,
  description,
  created_by,
  one_hundred_ms_conf_id,
  code: '',
  type: 1,
  is_live_stream: 1,
  meet_room_id: 0,
  member_count: 0,
});

export const viewByCode = (call: Call, circle: CircleRecord): CircleByCode => {
  // Builds the full view and keeps a few fields, so the stream address, the conversation and the
  // member count don't reach someone who merely holds a code.
  const { id, name, description, logo, seed_info: seed } = viewOfCircle(call)(circle);
  return {
    id,
    name,
    description,
    logo,
    seed: seed && { name: seed.name ?? '', avatar: seed.avatar, doctor: seed.doctor_infor },
  };
};

export const viewOfMember = ({
  userId,
  email,
  name,
  ...membership
}: CircleMembership): CircleMember => {
  // A membership may have no user id, or one that no account answers to. Then the name and email
  // kept in the membership itself stand in, without an avatar or doctor.
  const info: Partial<CircleUserInfo> = (userId && userInfoOf(userId)) || {
    id: userId,
    name,
    email,
  };
  const user = { name: info.name, email: info.email, avatar: info.avatar };
  // The rest of the membership goes out as it is; name and email were taken out of it above, so
  // the ones spread in later come from info.
  const member = { ...membership, user_id: userId, user_info: info };
  const { doctor_infor: doctor } = info;
  // Without a doctor profile the same name, email and avatar are given twice, flat on the member
  // and again under user.
  if (!doctor) return { ...member, ...user, user };

  // userInfoOf doesn't pass majors on, so the account is read a second time for them.
  const majors = accountById(userId)?.doctor.majors ?? undefined;
  // The nested doctor carries the plain user, not the one that holds this doctor. That keeps the
  // object free of a cycle, which JSON.stringify would throw on.
  const older = { ...doctor, name: info.name ?? '', majors, user };
  return { ...member, ...user, doctor, user: { ...user, doctor: older } };
};
