/*
 * Fills the meeting tables with sample rooms, members, check-ins and files when it is loaded, and
 * prepares the video rooms and the people who appear in them. addMdtRoom and addMeetRoom store a
 * row and, where wanted, create a video room whose entry rule looks at the current members each
 * time it is asked. Dates are counted from today, so the samples do not age. The order of the
 * calls matters: each room gets an older updatedAt than the one before it, and a check-in needs
 * the id of a room that exists.
 */
import type { MdtRole } from '../../src/api/records/mdtRooms.ts';
import { at, day } from '../clock.ts';
import { type Account, accountOf, accounts, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { docxOf } from '../papers/docx.ts';
import { chartOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addFile } from '../storage.ts';
import { type Actor, setCast } from '../videoRooms/cast.ts';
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
import { type MeetRoomRow, meetRooms } from './meetRooms.ts';
import { nextDayOf } from './schedule.ts';

const { anh, ha, bao, lan, duc, thao, hung, mai, khanh, tuan, tho, vy } = doctors;
/**
 * Values of repeat_type, as nextDayOf reads them: 0 keeps its date, 2 returns on the same weekday,
 * and 1 falls on today once its first day has come.
 */
const ONCE = 0;
const DAILY = 1;
const WEEKLY = 2;
/**
 * This one is a status for check-ins, not a repeat_type.
 */
const ON_SITE = 3;

/** As the app's own members tell it of themselves */
const actor = ({ id, name, avatar }: Account, more: Partial<Actor>): Actor => ({
  name,
  role: 'presenter',
  accountId: id,
  metadata: { userID: id, avatar: avatar ?? '' },
  ...more,
});

// Rooms in which cases are discussed

type Team = [doctor: Doctor, role: MdtRole, hasAsked?: 'asks'][];

/**
 * Stores a room of the main clinic with its team. A given id is kept, for rooms that others refer
 * to by number.
 */
const addMdtRoom = (
  given: Omit<MdtRoomRow, 'id' | 'updatedAt' | 'clinicId'> & { id?: number },
  team: Team,
) => {
  // The table's length sets the age: with no rows yet the room was changed 1 day ago, with two
  // rows 3 days ago. In lists with the newest first, rooms added later therefore come further
  // down.
  const room = mdtRooms.add({
    clinicId: workspaces.main.id,
    updatedAt: at(-mdtRooms.rows.length - 1),
    ...given,
  });
  // The mark 'asks' leaves a doctor at status 0, so that the owner has somebody to accept or
  // reject.
  for (const [doctor, role, hasAsked] of team)
    memberships.add({ roomId: room.id, doctorId: doctor.id, role, status: hasAsked ? 0 : 1 });
  // The membership is looked up whenever entry is decided, not once at the start, so accepting or
  // removing a member takes effect without touching the video room.
  if (room.roomName)
    createMeetingRoom(room.roomName, room.ownerId, (accountId) => {
      // Video rooms know accounts while memberships know doctors, so the id is translated first.
      // Whoever has no active membership gets an empty list of roles.
      const doctorId = accounts.find(({ id }) => id === accountId)?.doctorId ?? 0;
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
// The key has to equal the roomName above. The role 'doctor' replaces the default of actor and is
// the one that addMdtRoom grants to active members.
setCast('mdt-noi-tiet', [
  actor(accountOf(lan), { role: 'doctor', clip: 'person-1' }),
  actor(accountOf(duc), { role: 'doctor', clip: 'person-2', comesAfter: 2 }),
  actor(accountOf(mai), { role: 'doctor', comesAfter: 4 }),
]);

const today = day(at(0));
/**
 * Answers for today's meeting only; the reason is needed just for an absence.
 */
const comes = (roomId: number, doctor: Doctor, status: 1 | 2 | 3, reason: string | null = null) =>
  checkIn({ roomId, doctorId: doctor.id, date: today, status, reason });
// One answer of each kind: online, on site and absent. The owner, anh, is given none here.
comes(dailyCaseMeeting.id, lan, ONLINE);
comes(dailyCaseMeeting.id, khanh, ON_SITE);
comes(dailyCaseMeeting.id, vy, ABSENT, 'Trực cấp cứu');

/**
 * Here anh presides but does not own the room, so he can change his own role while the decisions
 * on members are up to hung.
 */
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
// The absence must carry the day of the next meeting to belong to it, so the day is worked out by
// nextDayOf from the room itself.
checkIn({
  ...{ roomId: footMeeting.id, doctorId: anh.id, date: nextDayOf(footMeeting) },
  ...{ status: ABSENT, reason: 'Dự hội nghị Nội tiết' },
});

/** The coming Sunday */
const sunday = day(at(7 - at(0).getDay()));
// On a Wednesday getDay is 3 and the first meeting is 4 days off. On a Sunday it is 0, which gives
// 7 days, so the meeting is never today.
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
// Here anh has only asked to join, so the list of the clinic's rooms still shows him this one,
// with his request open.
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
// A room of the clinic without anh in its team, which he can ask to join.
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

// Plain meetings

const addMeetRoom = (
  given: Omit<MeetRoomRow, 'id' | 'updatedAt' | 'files' | 'memberIds' | 'videoRoomId'> & {
    id?: number;
    files?: MeetRoomRow['files'];
  },
  members: Doctor[],
  hasVideo = true,
) => {
  // Plain meetings keep account ids, unlike the memberships of case rooms, which keep doctor ids.
  const memberIds = members.map((doctor) => accountOf(doctor).id);
  // What is given comes last and so replaces the empty file list. The age again follows from the
  // table's length, here starting at 0 days.
  const room = meetRooms.add({
    files: [],
    memberIds,
    updatedAt: at(-meetRooms.rows.length),
    ...given,
  });
  if (!hasVideo) return room;
  // Can be set only now, because the table may have chosen the id. Room 9501 gets "meet-9501", the
  // name under which its cast is set below.
  room.videoRoomId = `meet-${room.id}`;
  // The first member is passed where a case room passes its owner. The rule reads room.memberIds
  // afresh because a doctor's leaving replaces that array; the local memberIds would still hold
  // him.
  createMeetingRoom(room.videoRoomId, members[0]?.id ?? 0, (accountId) =>
    room.memberIds.includes(accountId) ? ['presenter'] : [],
  );
  return room;
};

const workspace = workspaces.main.name;
/**
 * Stores the file under meetings/ and returns its path with "storage/" in front, for use as the
 * url of an attachment.
 */
const paper = (name: string, makes: Parameters<typeof addFile>[1]) =>
  `storage/${addFile(`meetings/${name}`, makes)}`;

/** A notice has announced it. */
export const handover = addMeetRoom(
  {
    id: 9501,
    name: 'Giao ban khoa Nội',
    location: 'Phòng giao ban',
    date: day(at(1)),
    start_time: '07:30:00',
    repeat_type: ONCE,
    workspace,
    files: [
      {
        ...{ id: 95_001, name: 'Báo cáo trực đêm.pdf', type: 1, ditemted: 0, createdAt: at(-1) },
        url: paper('bao-cao-truc.pdf', pdfOf('# Báo cáo trực đêm', 'Nhập viện: 6, xuất viện: 4.')),
      },
      {
        ...{ id: 95_002, name: 'Kế hoạch tuần.docx', type: 1, ditemted: 0, createdAt: at(-2) },
        url: paper('ke-hoach.docx', docxOf('Kế hoạch tuần', 'Thứ Hai: kiểm tra hồ sơ bệnh án.')),
      },
      {
        ...{
          id: 95_003,
          name: 'Nhập viện trong tuần.png',
          type: 1,
          ditemted: 0,
          createdAt: at(-3),
        },
        url: paper('nhap-vien.png', chartOf('Số bệnh nhân nhập viện', [6, 4, 7, 5, 8, 3, 6])),
      },
      // Taken back by whoever had put it there
      { id: 95_004, name: 'Bản nháp.pdf', type: 1, ditemted: 1, createdAt: at(-4) },
    ],
  },
  [lan, anh, ha, duc, mai, thao, bao],
);
setCast('meet-9501', [
  actor(accountOf(lan), { clip: 'person-1', says: [[6, 'Chào buổi sáng cả nhà.']] }),
  actor(accountOf(duc), { clip: 'person-2', comesAfter: 2 }),
  actor(accountOf(mai), { clip: 'person-3', comesAfter: 3 }),
  actor(accountOf(thao), { comesAfter: 5, raisesHandAfter: 6 }),
]);

addMeetRoom(
  {
    name: 'Họp chất lượng bệnh viện',
    date: day(at(4)),
    start_time: '16:00:00',
    repeat_type: WEEKLY,
    workspace,
  },
  [tuan, anh, lan],
  false,
);
// Daily since 20 days ago, so its next day is today, whatever the hour.
addMeetRoom(
  {
    name: 'Trao đổi nhanh buổi trưa',
    date: day(at(-20)),
    start_time: '12:15:00',
    repeat_type: DAILY,
  },
  [anh, mai, vy],
);
const topics = [
  'Đơn thuốc ngoại trú',
  'Quy trình hạ đường huyết',
  'Chuẩn bị kiểm tra hồ sơ',
  'Lịch trực Tết',
  'Tập huấn bơm insulin',
];
// The days are 5, 7, 9, 11 and 13 from now. With the three meetings above, anh has eight plain
// ones; his four case meetings make twelve, more than the 10 rows on a page of upcoming meetings.
for (const [index, topic] of topics.entries())
  addMeetRoom(
    {
      name: `Họp nhóm: ${topic}`,
      date: day(at(5 + index * 2)),
      start_time: '17:00:00',
      repeat_type: ONCE,
      workspace,
    },
    [anh, lan, ha],
  );
