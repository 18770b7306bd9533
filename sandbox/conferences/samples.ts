/*
 * Builds the sample conferences, their groups and their rooms once, when the module is loaded.
 * Dates are counted from the sandbox clock, so the samples keep their place in the past, the
 * present or the future whenever the sandbox starts. Groups and rooms point to a conference by
 * conference_id, and rooms also to a group by conference_group_id; nothing here checks that the
 * target exists. Rooms are first written as short rows, and the last step gives each row its id,
 * order and creator. Because room ids come from the position in that list, and other sample
 * modules write them as plain numbers, the order of the rows matters.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Conference, ConferenceGroup } from '../../src/api/records/conferences.ts';
import { at, MINUTE, now } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { addFile } from '../storage.ts';
import type { ConferenceRoom } from './conferences.ts';

/**
 * Turns a day counted from today into milliseconds, the form in which the conferences and rooms
 * keep their times: -1 is yesterday, 2 the day after tomorrow.
 */
const day = (days: number, time?: string) => at(days, time).getTime();

/** A running conference, a coming one without rooms, and a past one */
export const conferences: Conference[] = [
  {
    id: 31,
    name: 'Hội nghị Nội tiết – Đái tháo đường toàn quốc',
    location: 'Trung tâm Hội nghị White Palace, TP. Hồ Chí Minh',
    start_date: day(-1),
    end_date: day(2, '17:30'),
    topic_vi: 'Cá thể hóa điều trị đái tháo đường',
    topic_en: 'Personalised diabetes care',
    topic_fr: 'Une prise en charge personnalisée du diabète',
  },
  {
    id: 32,
    name: 'Diễn đàn Tim mạch Phương Nam',
    location: 'Cần Thơ',
    start_date: day(40),
    end_date: day(42, '17:00'),
    topic_vi: 'Suy tim: từ phòng khám đến hồi sức',
    topic_en: 'Heart failure, from clinic to intensive care',
    topic_fr: "L'insuffisance cardiaque, du cabinet à la réanimation",
  },
  {
    id: 33,
    name: 'Ngày Y học gia đình',
    start_date: day(-200),
    end_date: day(-200, '17:00'),
    topic_vi: 'Bác sĩ gia đình trong kỷ nguyên số',
  },
];

/**
 * The Vietnamese title stands only in title; multilang holds just the translations, English as 2
 * and French as 3. Without a French title its entry is left out rather than left empty, so group 3
 * has one entry and group 1 has two. The "as const" keeps 2 and 3 as literal types instead of
 * plain numbers.
 */
const group = (conference_id: number, id: number, vi: string, en: string, fr?: string) => ({
  conference_id,
  id,
  title: vi,
  multilang: [{ lang: 2 as const, title: en }, ...(fr ? [{ lang: 3 as const, title: fr }] : [])],
});

/** One of them has no rooms yet. */
export const conferenceGroups: (ConferenceGroup & { conference_id: number })[] = [
  group(31, 1, 'Chuyên đề lâm sàng', 'Clinical topics', 'Thèmes cliniques'),
  group(31, 2, 'Biến chứng', 'Complications', 'Complications'),
  group(31, 3, 'Công nghệ và trao đổi', 'Technology and exchange'),
  group(31, 4, 'Báo cáo nghiên cứu trẻ', 'Young researchers'),
  group(33, 5, 'Y học gia đình', 'Family medicine', 'Médecine de famille'),
  group(32, 6, 'Suy tim', 'Heart failure', 'Insuffisance cardiaque'),
];

/** Doctors who check the attendees in, by conference */
export const checkinStaff = new Map([[31, [doctors.anh.id]]]);

/**
 * Gives the ids of the doctors themselves, which is what chairs, speakers and staff of a room
 * hold. The creator of a room and the speakers of a talk are stored by account id instead, through
 * accountOf, so the two must not be mixed.
 */
const idsOf = (...some: Doctor[]) => some.map(({ id }) => id);

/**
 * The id of the first row; the others count up from it. The sample talks and seats name 8601 to
 * 8605 directly, so a change here has to be made there too.
 */
const FIRST_ROOM = 8601;
/** One room is live whenever the app is tried. */
const started = now().getTime() - 10 * MINUTE;

/**
 * Unlike a group, a room repeats its Vietnamese name in the list of languages, as 1, and the key
 * is Lang with a capital letter. The result is spread into a row, giving it both name and
 * circle_language, with two entries or, when there is a French name, three.
 */
const names = (vi: string, en: string, fr?: string) => ({
  name: vi,
  circle_language: [
    { Lang: 1 as const, name: vi },
    { Lang: 2 as const, name: en },
    ...(fr ? [{ Lang: 3 as const, name: fr }] : []),
  ],
});

/**
 * A room as it is written below. The three fields taken out of the type are worked out from the
 * position and the owner of the row, so they are not written by hand.
 */
type Row = Omit<ConferenceRoom, 'id' | 'conf_order' | 'created_by'> & {
  /**
   * When left out, doctors.anh owns the room. This decides who may make its video room, since that
   * request compares created_by with the account that asks.
   */
  owner?: Doctor;
  /** Its owner has made the video room already. */
  hasVideo?: true;
};

/**
 * The path starts from the folder of this module, so it does not depend on where the process was
 * started. addFile gets a function instead of the bytes, and its result is the name under storage/
 * that the past room uses for its recording.
 */
const recording = addFile('conferences/telehealth.webm', () =>
  readFile(join(import.meta.dirname, '../papers/echo.webm')),
);

/**
 * Add new rows at the end: one put in between would shift the ids of those after it, and the talks
 * and seats would land in other rooms. The first room began ten minutes before loading and lasts
 * 480 minutes, so it stays live for another 470. The fifth has no times at all, and the third has
 * an owner but no video room yet, so that one can still be made.
 */
const rows: Row[] = [
  {
    ...names('Phiên toàn thể', 'Plenary session', 'Séance plénière'),
    description:
      'Khuyến cáo mới về kiểm soát đường huyết và ý nghĩa của chúng trong thực hành hằng ngày: mục tiêu điều trị, lựa chọn thuốc theo bệnh đi kèm và cách theo dõi người bệnh từ xa.',
    bg_color: '20419B, 4878FB',
    start_time: started,
    end_time: started + 480 * MINUTE,
    conference_id: 31,
    conference_group_id: 1,
    chairIds: idsOf(doctors.van, doctors.lan),
    speakerIds: idsOf(doctors.anh, doctors.bao, doctors.giang),
    staffIds: idsOf(doctors.kien),
    location: 'Hội trường A',
    logo: 'storage/logos/minh-tam.png',
    hasVideo: true,
  },
  {
    ...names('Dinh dưỡng và vận động', 'Nutrition and exercise', 'Nutrition et activité physique'),
    description: 'Những lời khuyên mà người bệnh làm theo được.',
    bg_color: '05603A, 067647',
    start_time: started + 240 * MINUTE,
    end_time: started + 330 * MINUTE,
    conference_id: 31,
    conference_group_id: 1,
    chairIds: idsOf(doctors.hoa),
    speakerIds: [],
  },
  {
    ...names('Biến chứng bàn chân đái tháo đường', 'The diabetic foot', 'Le pied diabétique'),
    description: 'Phát hiện sớm, chăm sóc vết thương và phối hợp liên chuyên khoa.',
    bg_color: '0B5F57, 0E7C71',
    start_time: day(1, '09:00'),
    end_time: day(1, '11:30'),
    conference_id: 31,
    conference_group_id: 2,
    chairIds: idsOf(doctors.thuy),
    speakerIds: idsOf(doctors.bao, doctors.hung),
    location: 'Phòng 204',
    owner: doctors.thuy,
  },
  {
    ...names('Công nghệ theo dõi đường huyết liên tục', 'Continuous glucose monitoring'),
    description: 'Đọc biểu đồ, đặt ngưỡng cảnh báo và hướng dẫn người bệnh.',
    bg_color: '5925DC, 7A5AF8',
    start_time: day(1, '14:00'),
    end_time: day(1, '16:00'),
    conference_id: 31,
    conference_group_id: 3,
    chairIds: idsOf(doctors.nghia),
    speakerIds: [],
    owner: doctors.nghia,
    hasVideo: true,
  },
  {
    ...names('Góc trao đổi với chuyên gia', 'Meet the experts', 'Rencontre avec les experts'),
    bg_color: '93370D, B54708',
    conference_id: 31,
    conference_group_id: 3,
    chairIds: [],
    speakerIds: [],
    owner: doctors.lan,
    hasVideo: true,
  },
  {
    ...names('Khám từ xa trong y học gia đình', 'Telehealth in family medicine'),
    description: 'Kinh nghiệm sau hai năm triển khai.',
    bg_color: '20419B, 4878FB',
    start_time: day(-200, '09:00'),
    end_time: day(-200, '11:00'),
    conference_id: 33,
    conference_group_id: 5,
    chairIds: idsOf(doctors.anh),
    speakerIds: [],
    live_room_recording_url: JSON.stringify({ data: [{ src: `storage/${recording}` }] }),
  },
];

/**
 * Takes owner and hasVideo out of the row, so that neither ends up in the finished room. A row
 * without hasVideo gets no one_hundred_ms_conf_id key, because spreading undefined adds nothing;
 * the video requests take the missing id as a sign that the room is still to be made.
 */
export const conferenceRooms: ConferenceRoom[] = rows.map(
  ({ owner = doctors.anh, hasVideo, ...row }, index) => {
    // The fifth row has index 4, so it gets id 8605, conf_order 5 and the video room
    // conference-8605. The order runs on through all conferences: the only room of conference 33
    // has 6, not 1.
    const id = FIRST_ROOM + index;
    return {
      ...row,
      id,
      conf_order: index + 1,
      created_by: accountOf(owner).id,
      ...(hasVideo && { one_hundred_ms_conf_id: `conference-${id}` }),
    };
  },
);
