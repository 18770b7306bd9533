/*
 * Sets up the sample staff meetings, with members, files and video rooms, when the module is
 * loaded. One helper turns doctors into account ids, adds the row and, unless told otherwise,
 * opens a video room named after the row's id. The first doctor of the list matters, as he chairs.
 * The meetings range from one with files and a cast to a plain series that makes the list long.
 */
import { at, day } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { docxOf } from '../papers/docx.ts';
import { chartOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addFile, secretPath } from '../storage.ts';
import { actor } from '../videoRooms/actor.ts';
import { setCast } from '../videoRooms/cast.ts';
import { createMeetingRoom } from '../videoRooms/rooms.ts';
import { workspaces } from '../workspaces/samples.ts';
import { type MeetRoomRow, meetRooms } from './meetRooms.ts';

const { anh, ha, bao, lan, duc, thao, mai, tuan, vy } = doctors;
const ONCE = 0;
const DAILY = 1;
const WEEKLY = 2;

const addMeetRoom = (
  given: Omit<MeetRoomRow, 'id' | 'updatedAt' | 'files' | 'memberIds' | 'videoRoomId'> & {
    id?: number;
    files?: MeetRoomRow['files'];
  },
  members: Doctor[],
  hasVideo = true,
) => {
  // Members are kept by account, not by doctor id, and in the given order, because the first one
  // chairs.
  const memberIds = members.map((doctor) => accountOf(doctor).id);
  // given comes last, so its files replace the empty list. The first meeting was updated today,
  // the next one a day ago, and so on.
  const room = meetRooms.add({
    files: [],
    memberIds,
    updatedAt: at(-meetRooms.rows.length),
    ...given,
  });
  if (!hasVideo) return room;
  // The name needs the id, which exists only once the row has been added.
  room.videoRoomId = `meet-${room.id}`;
  // Reads the members each time it is asked, so whoever leaves the list loses his role.
  const rolesOf = (accountId: number) => (room.memberIds.includes(accountId) ? ['presenter'] : []);
  // The owner is passed as a doctor id, unlike the members; an empty list would give 0.
  createMeetingRoom(room.videoRoomId, members[0]?.id ?? 0, rolesOf);
  return room;
};

const clinicId = workspaces.main.id;
const paper = (name: string, makes: Parameters<typeof addFile>[1]) =>
  `storage/${addFile(secretPath('meetings', name), makes)}`;

/** A notice has announced it. */
export const handover = addMeetRoom(
  {
    id: 9501,
    name: 'Giao ban khoa Nội',
    location: 'Phòng giao ban',
    date: day(at(1)),
    start_time: '07:30:00',
    repeat_type: ONCE,
    clinicId,
    files: [
      {
        id: 95_001,
        name: 'Báo cáo trực đêm.pdf',
        type: 1,
        ditemted: 0,
        createdAt: at(-1),
        url: paper('bao-cao-truc.pdf', pdfOf('# Báo cáo trực đêm', 'Nhập viện: 6, xuất viện: 4.')),
      },
      {
        id: 95_002,
        name: 'Kế hoạch tuần.docx',
        type: 1,
        ditemted: 0,
        createdAt: at(-2),
        url: paper('ke-hoach.docx', docxOf('Kế hoạch tuần', 'Thứ Hai: kiểm tra hồ sơ bệnh án.')),
      },
      {
        id: 95_003,
        name: 'Nhập viện trong tuần.png',
        type: 1,
        ditemted: 0,
        createdAt: at(-3),
        url: paper('nhap-vien.png', chartOf('Số bệnh nhân nhập viện', [6, 4, 7, 5, 8, 3, 6])),
      },
      // Taken back by whoever had put it there
      { id: 95_004, name: 'Bản nháp.pdf', type: 1, ditemted: 1, createdAt: at(-4) },
    ],
  },
  [lan, anh, ha, duc, mai, thao, bao],
);
// The name follows from the fixed id 9501 of the handover meeting. Change both together.
setCast('meet-9501', [
  actor(accountOf(lan), { clip: 'person-1', says: [[6, 'Chào buổi sáng cả nhà.']] }),
  actor(accountOf(duc), { clip: 'person-2', comesAfter: 2 }),
  actor(accountOf(mai), { clip: 'person-3', comesAfter: 3 }),
  actor(accountOf(thao), { comesAfter: 5, raisesHandAfter: 6 }),
]);

// The false at the end leaves this one without a video room.
addMeetRoom(
  {
    name: 'Họp chất lượng bệnh viện',
    date: day(at(4)),
    start_time: '16:00:00',
    repeat_type: WEEKLY,
    clinicId,
  },
  [tuan, anh, lan],
  false,
);
// Began twenty days ago but repeats daily, so it still has days to come. It belongs to no
// workspace.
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
// The dates lie two days apart: 5, 7, 9, 11 and 13 days ahead. These five lengthen anh's list,
// which the tests expect to run past ten entries.
for (const [index, topic] of topics.entries())
  addMeetRoom(
    {
      name: `Họp nhóm: ${topic}`,
      date: day(at(5 + index * 2)),
      start_time: '17:00:00',
      repeat_type: ONCE,
      clinicId,
    },
    [anh, lan, ha],
  );
