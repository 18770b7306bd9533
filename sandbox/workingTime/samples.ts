import type { ConsultingRoom } from '../../src/api/records/appointments.ts';
import { doctors } from '../doctors/samples.ts';
import { workspaces } from '../workspaces/samples.ts';
import type { RoomWeek } from './workingTime.ts';

/** Without a price a room's visits are priced when they are booked; 0 is free. */
type Room = ConsultingRoom & { clinic_id: number; price: number | null };

const atMinhTam = {
  address: 'Tầng 2, 201 Nguyễn Chí Thanh, Quận 5, TP. Hồ Chí Minh',
  clinic_id: workspaces.main.id,
};

export const consultingRooms = {
  daytime: {
    id: 901,
    name: 'Phòng khám Nội tiết 1',
    slot_duration: 30,
    price: 150_000,
    ...atMinhTam,
  },
  evening: {
    id: 902,
    name: 'Phòng khám Ngoài giờ',
    slot_duration: 30,
    price: null,
    ...atMinhTam,
  },
  free: {
    id: 903,
    name: 'Phòng tư vấn Miễn phí',
    slot_duration: 20,
    price: 0,
    ...atMinhTam,
  },
  expert: {
    id: 904,
    name: 'Phòng khám Chuyên gia',
    slot_duration: 60,
    price: 300_000,
    ...atMinhTam,
  },
  binhAn: {
    id: 905,
    name: 'Phòng tư vấn Bình An',
    slot_duration: 30,
    price: 200_000,
    address: '58 Võ Văn Tần, Quận 3, TP. Hồ Chí Minh',
    clinic_id: workspaces.binhAn.id,
  },
} satisfies Record<string, Room>;

const everyDay = (room: Room, ranges: string[], offDays: number[] = []): RoomWeek => ({
  cr_id: room.id,
  slot_duration: room.slot_duration,
  week_days: [0, 1, 2, 3, 4, 5, 6].map((week_day) => ({
    week_day,
    status: offDays.includes(week_day) ? 0 : 1,
    slots: ranges.map((range) => {
      const [start = '', end = ''] = range.split('-');
      return { start, end };
    }),
  })),
});

const { daytime, evening, free, expert } = consultingRooms;

/** By doctor */
export const workingTime: [number, RoomWeek[]][] = [
  [
    doctors.anh.id,
    [
      everyDay(daytime, ['07:00-17:00']),
      everyDay(evening, ['17:00-19:00']),
      everyDay(free, ['19:00-21:00']),
    ],
  ],
  // A week as older versions of the app have left it: one range twice, and in several rooms at once.
  [
    doctors.ha.id,
    [
      everyDay(daytime, ['07:00-21:00', '07:00-21:00']),
      everyDay(evening, ['07:00-21:00'], [0]),
      everyDay(free, ['07:00-21:00']),
      everyDay(expert, []),
    ],
  ],
];
