/*
 * Answers the sandbox's requests about meetings, with handlers keyed by method and path: rooms for
 * discussing cases, their members, check-ins and cases, and plain meetings. A handler first finds
 * its row and checks the caller's right to it, through helpers such as ownMdtRoom, ownCase,
 * governed and ownMeetRoom, and then reads or changes the shared row tables. Changes that put
 * somebody out also call removeStrangers once the rows are updated, and the affected doctor may be
 * sent a notice. A listener for doctors leaving a clinic is registered on loading; it uses the
 * same tables and hands rooms over to a new owner.
 */
import { files as documents } from '../circleDocuments/documents.ts';
import { rightsIn } from '../circles/rights.ts';
import { HOUR, now } from '../clock.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { wallTime } from '../hospitalClock.ts';
import { addressOfStudy, studyCalled } from '../labResults/imaging.ts';
import { tellDeedOf } from '../notices/notices.ts';
import {
  type Call,
  envelope,
  matches,
  paginator,
  type Requests,
  refusal,
  withAddresses,
} from '../router.ts';
import { removeStrangers } from '../videoRooms/hosts.ts';
import { accountsIn, onLeaving, ownClinic } from '../workspaces/workspaces.ts';
import { cases, findCases, viewOfCase } from './cases.ts';
import {
  ABSENT,
  AWAITED,
  CHAIR,
  checkIn,
  checkins,
  EXPERT,
  isDenial,
  joinLog,
  leaveLog,
  type MdtRoomRow,
  mdtRooms,
  membershipIn,
  memberships,
  membersOfRoom,
  noteComing,
  ON_SITE,
  ONLINE,
  ownMdtRoom,
  PARTICIPANT,
  SECRETARY,
  viewOfCheckin,
  viewOfMdtRoom,
  viewOfMember,
} from './mdtRooms.ts';
import {
  meetRooms,
  meetRoomsOf,
  membersOfMeetRoom,
  ownMeetRoom,
  viewOfMeetRoom,
} from './meetRooms.ts';
import './caseSamples.ts';
import './meetRoomSamples.ts';
import { dayOfText } from './schedule.ts';
import { upcomingMeetingsOf } from './upcoming.ts';

/**
 * toSorted returns a new array, so the tables keep their own order. The unary plus turns each Date
 * into a number for the subtraction.
 */
const newestFirst = <Row extends { updatedAt: Date }>(rows: Row[]) =>
  rows.toSorted((a, b) => +b.updatedAt - +a.updatedAt);

/**
 * A case has no members of its own, so access to it hangs on its room. The room itself is dropped
 * here: ownMdtRoom is called for its check.
 */
const ownCase = (call: Call, id?: string | null) => {
  const row = cases.get(id);
  ownMdtRoom(call, row.roomId);
  return row;
};

/** A membership that the caller may decide on: only a room's owner does. */
const governed = (call: Call, id?: string) => {
  // The id is that of a membership, not of a room or a doctor. The live row is returned, so what a
  // handler sets on it is stored.
  const member = memberships.get(id);
  if (ownMdtRoom(call, member.roomId).ownerId !== call.account.doctorId)
    throw refusal(403, { message: 'Chỉ chủ phòng mới có thể làm việc này.' });
  return member;
};

type Member = ReturnType<typeof governed>;

/** The meeting would be gone from his list, or he preside at it, and he not know. */
const tell = ({ account }: Pick<Call, 'account'>, { roomId, doctorId }: Member, words: string) => {
  const member = accountOfDoctor(doctorId);
  // A doctor without an account can't be told, and nobody is told of his own deed. Callers
  // therefore need not check whether a doctor acts on himself.
  if (!member || member === account) return;
  tellDeedOf(account, member.id, 'RemindDoctorHasMdtRoomInCommingNotify', {
    mdt_room_id: roomId,
    deed: `${words} “${mdtRooms.byId(roomId)?.name}”`,
  });
};

/** Somebody has to decide who comes in: if its owner has put out all members, any colleague. */
const findOwner = ({ id, clinicId }: MdtRoomRow) => {
  // Candidates are the active members by ascending role number, then the accounts of the clinic,
  // and the first who still belongs to the clinic wins. With members 4 and 7 and colleagues 7 and
  // 9, 4 is passed over and 7 chosen; without any active member it is 7 again, as the first
  // colleague. The result is undefined when the clinic has no accounts.
  const colleagues = accountsIn(clinicId).map(({ doctorId }) => doctorId);
  const present = membersOfRoom(id)
    .filter(({ status }) => status === 1)
    .toSorted((a, b) => a.role - b.role)
    .map(({ doctorId }) => doctorId);
  return [...present, ...colleagues].find((doctorId) => colleagues.includes(doctorId));
};

// Clears a doctor out of the meetings of the clinic he leaves; rooms of other clinics stay as they
// are.
onLeaving((clinicId, doctorId) => {
  const account = accountOfDoctor(doctorId);
  for (const room of mdtRooms.rows.filter((one) => one.clinicId === clinicId)) {
    const member = membershipIn(room.id, doctorId);
    // This comes before findOwner, which would otherwise still meet him among the active members.
    if (member) memberships.remove(member);
    // False if he does not own the room, undefined if nobody can follow him; either way the owner
    // stays as he is.
    const next = room.ownerId === doctorId && findOwner(room);
    if (!next) continue;
    room.ownerId = next;
    // The next owner may come from the colleagues and have no membership yet, so one is made for
    // him.
    const place =
      membershipIn(room.id, next) ??
      memberships.add({ roomId: room.id, doctorId: next, role: PARTICIPANT, status: 1 });
    // He may so far only have asked to join (status 0). An owner has to be an active member.
    place.status = 1;
    // The notice goes out in the name of the doctor who leaves, so without his account there is
    // none.
    if (account) tell({ account }, place, 'đã rời cơ sở y tế, nay bạn phụ trách');
  }
  // Plain meetings list account ids, not doctor ids. Without an account the comparison is with
  // undefined and nobody is taken out.
  for (const room of meetRooms.rows)
    if (room.clinicId === clinicId)
      room.memberIds = room.memberIds.filter((id) => id !== account?.id);
  // Last, when both memberships and memberIds have changed, because entry to the video rooms is
  // decided by them.
  removeStrangers();
});

/**
 * Throughout these handlers a membership of status 1 is an active one, and status 0 a request that
 * the owner has yet to decide on.
 */
const mdtRoomRequests: Requests = {
  'GET api/doctor/mdt-rooms-by-clinics': (call) => {
    const { account, query } = call;
    const clinicId = ownClinic(call, query.get('clinic_id'));
    // Rooms he has merely asked to join stay in this list; only an active membership takes a room
    // out of it.
    const others = mdtRooms.rows.filter(
      (room) => room.clinicId === clinicId && membershipIn(room.id, account.doctorId)?.status !== 1,
    );
    // The members include those who are still asking, so the caller can find his own open request
    // among them.
    const rows = newestFirst(others).map((room) => ({
      ...viewOfMdtRoom(room),
      members: membersOfRoom(room.id).map(viewOfMember),
    }));
    return envelope(paginator(rows, query));
  },
  'GET api/go/mdt_rooms/:id': (call) => viewOfMdtRoom(ownMdtRoom(call, call.params.id)),
  'GET api/go/mdt_rooms/statistic_mdt_disease/:id': (call) => {
    const { id } = ownMdtRoom(call, call.params.id);
    // Counts by running the same search as the case list, with a query made up for it, so both
    // follow one set of rules.
    const count = (status: number) => ({
      total: findCases(id, new URLSearchParams({ status: String(status) })).length,
    });
    return { pending_cases_count: count(0), finished_cases_count: count(2) };
  },

  'GET api/doctor/multidisciplinary-team/:id/member': (call) => {
    const room = ownMdtRoom(call, call.params.id);
    // Without the parameter the active members are listed; status=0 gives those who wait for a
    // decision.
    const status = Number(call.query.get('status') ?? 1);
    const rows = membersOfRoom(room.id).filter((member) => member.status === status);
    return envelope(rows.map(viewOfMember));
  },
  'POST api/doctor/multidisciplinary-team/:id/member-ask-to-join': (call) => {
    // The caller is not expected to be a member yet, so what is checked is that the room's clinic
    // is his.
    const room = mdtRooms.get(call.params.id);
    ownClinic(call, room.clinicId);
    const { doctorId } = call.account;
    // Asking again returns the row that exists. This avoids duplicates and does not set an active
    // member back to status 0.
    const member =
      membershipIn(room.id, doctorId) ??
      memberships.add({ roomId: room.id, doctorId, role: PARTICIPANT, status: 0 });
    return envelope(viewOfMember(member));
  },
  'POST api/doctor/mdt-room-member/:id/accept-join-member': (call) => {
    governed(call, call.params.id).status = 1;
    return envelope(null);
  },
  'POST api/doctor/mdt-room-member/:id/reject-join-member': (call) => {
    const member = governed(call, call.params.id);
    // Else he would take out the chairman in this way, and nobody hear of it.
    if (member.status === 1) throw refusal(409, { message: 'Bác sĩ này đã tham gia cuộc họp.' });
    memberships.remove(member);
    return envelope(null);
  },
  'POST api/doctor/mdt-room-member/:id/remove': (call) => {
    const member = governed(call, call.params.id);
    // A chairman can be put out only after the role request has given him another role. Since
    // governed lets only the owner through, the second condition keeps the owner from removing
    // himself.
    if (member.role === CHAIR || member.doctorId === call.account.doctorId)
      throw refusal(403, { message: 'Neither the chairman nor oneself' });
    // The row is taken out before removeStrangers runs, as entry to the video room depends on it.
    // The object itself remains usable for the notice.
    memberships.remove(member);
    removeStrangers();
    tell(call, member, 'đã đưa bạn ra khỏi');
    return envelope(null);
  },
  'POST api/doctor/multidisciplinary-team/:id/role': (call) => {
    const { doctor_id, role } = call.body;
    const room = ownMdtRoom(call, call.params.id);
    const member = membershipIn(room.id, doctor_id);
    // A chairman who does not own the room may change his own role, but nobody else's.
    const isOwnChair = member?.role === CHAIR && member.doctorId === call.account.doctorId;
    if (!member || (room.ownerId !== call.account.doctorId && !isOwnChair))
      throw refusal(403, { message: 'Chỉ chủ phòng mới có thể làm việc này.' });
    if (![CHAIR, PARTICIPANT, EXPERT, SECRETARY].includes(role))
      throw refusal(422, { message: 'Unknown role' });
    // The summary names one: a former chairman would answer for what the new one decides.
    for (const other of membersOfRoom(room.id))
      if (role === CHAIR && other.role === CHAIR) other.role = PARTICIPANT;
    // If he has chosen himself, tell sends nothing.
    if (role === CHAIR) tell(call, member, 'đã chọn bạn làm chủ tọa của');
    // This has to follow the loop: a chairman who is chosen again has just been made a PARTICIPANT
    // there.
    member.role = role;
    return envelope(null);
  },

  'GET api/doctor/mdt-checkin': (call) => {
    const { account, query } = call;
    const roomId = query.get('mdt_room_id');
    // With neither a room nor a doctor in the query, the caller gets his own check-ins. With a
    // room alone he gets those of all its doctors.
    const doctorId = query.get('doctor_id') ?? (roomId ? undefined : account.doctorId);
    if (roomId) ownMdtRoom(call, roomId);
    // Conditions that the query leaves out let every row pass. The last one always holds: even
    // when another doctor is named, only rooms in which the caller is an active member count. A
    // date such as 05-03-2025 is compared as 2025-03-05.
    const rows = checkins.rows.filter(
      (row) =>
        (!roomId || row.roomId === Number(roomId)) &&
        (!doctorId || row.doctorId === Number(doctorId)) &&
        (!query.get('date') || row.date === dayOfText(query.get('date') ?? '')) &&
        membershipIn(row.roomId, account.doctorId)?.status === 1,
    );
    return envelope(paginator(rows.map(viewOfCheckin), query));
  },
  'POST api/doctor/mdt-checkin': (call) => {
    const { mdt_room_id, doctor_id, date, status, reason_not_attend } = call.body;
    const { id: roomId } = ownMdtRoom(call, mdt_room_id);
    if (doctor_id !== call.account.doctorId)
      throw refusal(403, { message: 'Everybody answers for himself' });
    if (![AWAITED, ONLINE, ABSENT, ON_SITE].includes(status))
      throw refusal(422, { message: 'Unknown status' });
    // An empty reason is stored as null, like a missing one.
    const reason = reason_not_attend || null;
    const given = { roomId, doctorId: doctor_id, date: dayOfText(date), status, reason };
    // Asked before checkIn, so that a refused answer leaves nothing behind.
    if (isDenial(given)) throw refusal(422, { message: 'Bạn đã tham gia cuộc họp này.' });
    return envelope(viewOfCheckin(checkIn(given)));
  },
  'POST api/doctor/mdt-room-log/:id/start': (call) =>
    envelope(joinLog(ownMdtRoom(call, call.params.id).id, call.account.doctorId)),
  'POST api/doctor/mdt-room-log/:id/end': (call) => {
    leaveLog(ownMdtRoom(call, call.params.id).id, call.account.doctorId);
    return envelope(null);
  },
};

/** In a case or a circle of his */
const isShown = ({ account }: Call, accession: string) => {
  // Fits both the files of a case and the documents of a circle; one without a pac matches no
  // study. Case rooms are then checked by doctor id, circles by account id.
  const isStudy = ({ pac }: { pac?: { accession: string } }) => pac?.accession === accession;
  return (
    cases.rows.some(
      ({ roomId, files }) =>
        membershipIn(roomId, account.doctorId)?.status === 1 && files.some(isStudy),
    ) ||
    documents.rows.some((file) => isStudy(file) && rightsIn(file.circle_id, account.id).isMember)
  );
};

/** The day of its meeting, which may go on after midnight */
const isUnderDiscussion = (date: string) =>
  [-12, 12].some(
    (hours) => wallTime(new Date(now().getTime() + hours * HOUR)).slice(0, 10) === date,
  );

/** Fewer files than a case has, so that the app has to load a second page. */
const FILES_A_PAGE = 3;

const caseRequests: Requests = {
  'GET api/doctor/mdt-room-diseases': (call) => {
    const room = ownMdtRoom(call, call.query.get('mdt_room_id') ?? '');
    const found = paginator(findCases(room.id, call.query).map(viewOfCase), call.query);
    return withAddresses(call.request, envelope(found));
  },
  'GET api/doctor/mdt-room-diseases/:id/show': (call) => {
    const row = ownCase(call, call.params.id);
    return withAddresses(call.request, envelope({ ...viewOfCase(row), attachment: row.files }));
  },
  'POST api/doctor/mdt-room-diseases/:id/update-status': (call) => {
    // Whether the case may still be changed depends on the hospital's day 12 hours ago and 12
    // hours ahead. At 20:00 on the 5th these are the 5th and the 6th; at 02:00 on the 6th they are
    // again the 5th and the 6th, so a meeting of the 5th can finish its cases after midnight.
    const row = ownCase(call, call.params.id);
    if (![0, 2].includes(call.body.status)) throw refusal(400, { message: 'Only 0 and 2' });
    // Weeks later, one member could undo by himself what all had decided, and nobody would know.
    if (!isUnderDiscussion(row.date))
      throw refusal(409, { message: 'Ca bệnh này không thuộc cuộc họp hôm nay.' });
    row.status = call.body.status;
    // Uses the date of the case, not today's, since the two differ once a meeting has passed
    // midnight.
    noteComing({ roomId: row.roomId, doctorId: call.account.doctorId, date: row.date });
    return envelope(null);
  },
  'GET api/doctor/mdt-room-disease-attachment': (call) => {
    const { files } = ownCase(call, call.query.get('mdt_room_disease_id'));
    // A missing type becomes 0, which the filter below takes as any type.
    const type = Number(call.query.get('type'));
    const found = files.filter(
      (file) => (!type || file.type === type) && matches(call.query.get('search'), file.name),
    );
    return withAddresses(call.request, envelope(paginator(found, call.query, FILES_A_PAGE)));
  },
  'GET api/doctor/pacs-dicoms/get-url': (call) => {
    // The study must exist before access is judged: an unknown one gives 404, one that appears in
    // none of the caller's cases or circles 403.
    const study = studyCalled(call.query.get('accession'));
    if (!study) throw refusal(404, { message: 'Unknown study' });
    if (!isShown(call, study.accession)) throw refusal(403, { message: 'Not shown to you' });
    return envelope(addressOfStudy(call, study));
  },
};

/**
 * ownMeetRoom may come back without a room, and each handler answers that in its own way: null, an
 * empty list, or a 404 in the api/go request.
 */
const meetRoomRequests: Requests = {
  'GET api/doctor/meet-room': ({ account, query }) =>
    envelope(paginator(newestFirst(meetRoomsOf(account.id)).map(viewOfMeetRoom), query)),
  'GET api/doctor/meet-room/:id/show': (call) => {
    const room = ownMeetRoom(call, call.params.id);
    return envelope(room ? viewOfMeetRoom(room) : null);
  },
  'GET api/go/meet-rooms/:id': (call) => {
    const room = ownMeetRoom(call, call.params.id);
    if (!room) throw refusal(404, { message: 'Unknown room' });
    return { ...viewOfMeetRoom(room), members: membersOfMeetRoom(room) };
  },
  'GET api/doctor/meet-room/:id/members': (call) => {
    const room = ownMeetRoom(call, call.params.id);
    return envelope(room ? membersOfMeetRoom(room) : []);
  },
  'GET api/doctor/meet-room/:id/attachment': (call) => {
    const { query } = call;
    const files = ownMeetRoom(call, call.params.id)?.files ?? [];
    const type = Number(query.get('type'));
    // createdAt serves only for the order, newest first, and is left out of the answer.
    const found = files
      .filter((file) => (!type || file.type === type) && matches(query.get('search'), file.name))
      .toSorted((a, b) => +b.createdAt - +a.createdAt)
      .map(({ createdAt: _, ...file }) => file);
    return withAddresses(call.request, envelope(paginator(found, query)));
  },
};

export const meetingRequests: Requests = {
  ...mdtRoomRequests,
  ...caseRequests,
  ...meetRoomRequests,
  'GET api/go/core/meet/upcomingmeet/:doctorId': ({ account, params, query }) => {
    if (Number(params.doctorId) !== account.doctorId)
      throw refusal(403, { message: 'Not your own meetings' });
    // The parameter is tested as text, so "0" counts as given and selects the single meetings,
    // while a missing or empty one selects all kinds.
    const kind = query.get('repeat_type');
    const rows = upcomingMeetingsOf(account).filter(
      ({ repeat_type }) => !kind || repeat_type === Number(kind),
    );
    // Here the page numbers go into meta beside the rows, not into data with them as in the other
    // lists. The page size is 10.
    const { data, current_page, last_page } = paginator(rows, query, 10);
    return envelope(data, { meta: { current_page, last_page } });
  },
};
