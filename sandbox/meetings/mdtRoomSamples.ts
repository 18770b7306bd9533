/*
 * Sets up the sample rooms for case meetings, with their teams, video rooms and some attendance,
 * when the module is loaded. One helper adds a room, then its memberships, then the video room if
 * it has a name. Cast and check-ins come after that, since they refer to a room that must exist.
 * The rooms differ on purpose in rhythm, owner and the demo doctor's role.
 */
import type { MdtRole } from '../../src/api/records/mdtRooms.ts';
import { at, day } from '../clock.ts';
import { accountById, accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { actor } from '../videoRooms/actor.ts';
import { setCast } from '../videoRooms/cast.ts';
import { createMeetingRoom } from '../videoRooms/rooms.ts';
import { workspaces } from '../workspaces/samples.ts';
import {
  ABSENT,
  CHAIR,
  checkIn,
  EXPERT,
  type MdtRoomRow,
  mdtRooms,
  membershipIn,
  memberships,
  ONLINE,
  PARTICIPANT,
  SECRETARY,
} from './mdtRooms.ts';
import { nextDayOf } from './schedule.ts';

const { anh, ha, lan, duc, thao, hung, mai, khanh, tuan, tho, vy } = doctors;
const ONCE = 0;
const DAILY = 1;
const WEEKLY = 2;
const ON_SITE = 3;

// Rooms in which cases are discussed

type Team = [doctor: Doctor, role: MdtRole, hasAsked?: 'asks'][];

const addMdtRoom = (
  given: Omit<MdtRoomRow, 'id' | 'updatedAt' | 'clinicId'> & { id?: number },
  team: Team,
) => {
  // The rows are counted before the new one is in, so the first room was updated one day ago, the
  // second two days ago.
  const room = mdtRooms.add({
    clinicId: workspaces.main.id,
    updatedAt: at(-mdtRooms.rows.length - 1),
    ...given,
  });
  // Whoever is marked 'asks' gets status 0 and waits to be accepted; the others are members at
  // once.
  for (const [doctor, role, hasAsked] of team)
    memberships.add({ roomId: room.id, doctorId: doctor.id, role, status: hasAsked ? 0 : 1 });
  if (room.roomName)
    createMeetingRoom(room.roomName, room.ownerId, (accountId) => {
      // The membership is looked up when the video room asks, so accepting or removing someone
      // later changes his rights too. An unknown account becomes doctor 0, who has no membership
      // here.
      const doctorId = accountById(accountId)?.doctorId ?? 0;
      return membershipIn(room.id, doctorId)?.status === 1 ? ['doctor'] : [];
    });
  return room;
};

/** Something of everything. It belongs to the demo doctor, and a notice has announced it. */
export const dailyCaseMeeting = addMdtRoom(
  {
    id: 9001,
    name: 'Hội chẩn nội tiết hằng ngày',
    location: 'Phòng họp 3, lầu 2, khu A',
    date: day(at(-60)),
    start_time: '13:30:00',
    repeat_type: DAILY,
    ownerId: anh.id,
    roomName: 'mdt-noi-tiet',
  },
  [
    [lan, CHAIR],
    [anh, PARTICIPANT],
    [duc, EXPERT],
    [mai, PARTICIPANT],
    [khanh, EXPERT],
    [ha, SECRETARY],
    [vy, PARTICIPANT],
    [tho, EXPERT],
    [hung, PARTICIPANT, 'asks'],
    [thao, PARTICIPANT, 'asks'],
  ],
);
// The name must be the roomName above. These three are also the ones checked in as online below.
setCast('mdt-noi-tiet', [
  actor(accountOf(lan), { role: 'doctor', clip: 'person-1' }),
  actor(accountOf(duc), { role: 'doctor', clip: 'person-2', comesAfter: 2 }),
  actor(accountOf(mai), { role: 'doctor', comesAfter: 4 }),
]);

const today = day(at(0));
const comes = (roomId: number, doctor: Doctor, status: 1 | 2 | 3, reason: string | null = null) =>
  checkIn({ roomId, doctorId: doctor.id, date: today, status, reason });
for (const doctor of [lan, duc, mai]) comes(dailyCaseMeeting.id, doctor, ONLINE);
comes(dailyCaseMeeting.id, khanh, ON_SITE);
comes(dailyCaseMeeting.id, vy, ABSENT, 'Trực cấp cứu');

const footMeeting = addMdtRoom(
  {
    id: 9002,
    name: 'Hội chẩn biến chứng bàn chân',
    location: 'Phòng họp khoa Ngoại',
    date: day(at(2)),
    start_time: '15:00:00',
    repeat_type: WEEKLY,
    ownerId: hung.id,
    roomName: 'mdt-ban-chan',
  },
  [
    [anh, CHAIR],
    [hung, PARTICIPANT],
    [thao, EXPERT],
  ],
);
// The absence is noted for the next day of this weekly meeting, not for today, when it may not
// take place.
checkIn({
  roomId: footMeeting.id,
  doctorId: anh.id,
  date: nextDayOf(footMeeting),
  status: ABSENT,
  reason: 'Dự hội nghị Nội tiết',
});

/** The coming Sunday */
const sunday = day(at(7 - at(0).getDay()));
// On a Wednesday the date is four days ahead. On a Sunday getDay() is 0, so the meeting falls a
// full week later, not today.
addMdtRoom(
  {
    name: 'Hội chẩn ung bướu cuối tuần',
    date: sunday,
    start_time: '08:00:00',
    repeat_type: WEEKLY,
    ownerId: tuan.id,
    roomName: 'mdt-ung-buou',
  },
  [
    [tuan, CHAIR],
    [anh, EXPERT],
  ],
);
// Nobody has given it a video room yet.
addMdtRoom(
  {
    name: 'Hội chẩn ca ghép thận',
    location: 'Hội trường B',
    date: day(at(8)),
    start_time: '10:00:00',
    repeat_type: ONCE,
    ownerId: mai.id,
  },
  [
    [mai, CHAIR],
    [anh, PARTICIPANT],
  ],
);
// anh only asks to join here, so this room isn't among his own.
addMdtRoom(
  {
    name: 'Hội chẩn tim mạch can thiệp',
    date: day(at(1)),
    start_time: '09:00:00',
    repeat_type: DAILY,
    ownerId: duc.id,
  },
  [
    [duc, CHAIR],
    [anh, PARTICIPANT, 'asks'],
  ],
);
// The owner is its sole member, for the case that he leaves the workspace. The room states no id,
// and the meeting tests know it as 9006: one added before it would shift that number.
addMdtRoom(
  {
    name: 'Hội chẩn thần kinh',
    date: day(at(3)),
    start_time: '14:00:00',
    repeat_type: WEEKLY,
    ownerId: thao.id,
  },
  [[thao, CHAIR]],
);
