import { FIRST_CIRCLE, LARGE_CIRCLE, OPEN_CIRCLE } from '../circles/samples.ts';
import { at, now } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { sessions } from './sessions.ts';

const { anh, lan, duc, mai, ngoc, quynh } = doctors;
/** Something runs whenever the app is tried. */
const running = new Date(now().getTime() - 10 * 60_000);

type Sample = [circle: number, start: Date, minutes: number, title: string, ...speakers: Doctor[]];

const samples: Sample[] = [
  [FIRST_CIRCLE, running, 480, 'Ca lâm sàng: hạ đường huyết tái diễn', lan, anh],
  [FIRST_CIRCLE, at(3, '20:00'), 60, 'Đọc kết quả siêu âm tuyến giáp', anh],
  [OPEN_CIRCLE, running, 480, 'Ăn gì khi đường huyết cao?', ngoc],
  [OPEN_CIRCLE, at(2, '09:00'), 90, 'Hỏi đáp cùng bác sĩ tim mạch', duc, lan, mai, ngoc, anh],
  [OPEN_CIRCLE, at(2, '23:30'), 60, 'Khi nào cần đi cấp cứu ban đêm?'],
  [OPEN_CIRCLE, at(5, '19:30'), 45, 'Chăm sóc bàn chân tại nhà', mai],
  [LARGE_CIRCLE, running, 480, 'Dùng bình xịt định liều đúng cách', quynh],
];

for (const [circle_id, start, duration, title, ...speakers] of samples)
  sessions.add({
    ...{ circle_id, schedule_date: start.getTime(), duration, title, status: 2 },
    createdBy: accountOf(anh).id,
    speakerIds: speakers.map((speaker) => accountOf(speaker).id),
    remindedIds: [],
  });
