/*
 * Fills the programme of conference 31 by calling talk once for every sample talk. It exports
 * nothing, so it works only by being imported, and each call adds a live session and its paper to
 * the tables they are kept in. Times are taken from the sandbox clock at loading, which gives
 * talks that are running, coming and over. A talk belongs to its conference only through the id of
 * its room.
 */
import { at, HOUR, now } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import { docxOf } from '../papers/docx.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addFile } from '../storage.ts';
import { talk } from './sessions.ts';

/** On air for a working day, so that it can be tried whenever the sandbox is started. */
const onAir = { start: now().getTime() - HOUR / 6, duration: 480 };
const tomorrow = (time: string) => at(1, time).getTime();
const yesterday = (time: string) => at(-1, time).getTime();
/**
 * Counts from the moment of loading and not from a time of day, so the result may fall on the next
 * day: at 22:30, later(2) is 00:30.
 */
const later = (hours: number) => now().getTime() + hours * HOUR;

/**
 * These follow the order of the first five rows of the sample rooms. A talk with an id that no
 * room has would belong to no conference and be missing from every programme.
 */
const [PLENARY, NUTRITION, FOOT, SENSORS, EXPERTS] = [8601, 8602, 8603, 8604, 8605];
const { anh, bao, giang, van, lan, hoa, thuy, hung, nghia, duc, mai } = doctors;

/**
 * The result is the stored name of the file, used both as file_name and at the end of the url.
 */
const slides = addFile(
  'conferences/muc-tieu-hba1c.pdf',
  pdfOf('# Mục tiêu HbA1c', 'Chọn mục tiêu theo tuổi, bệnh đi kèm và nguy cơ hạ đường huyết.'),
);
const leaflet = addFile(
  'conferences/loi-khuyen.docx',
  docxOf('Bữa ăn của người đái tháo đường', 'Nửa đĩa rau, một phần tư đạm, một phần tư tinh bột.'),
);

// The second file has a name and a file_name but no url, so both forms occur.
talk(PLENARY, 'Mục tiêu HbA1c cho từng người bệnh', onAir, [anh, bao, giang], {
  abstract:
    'Một con số không hợp với mọi người. Bài trình bày đi qua ba người bệnh, từ 28 đến 81 tuổi, và cho thấy mục tiêu HbA1c thay đổi ra sao theo bệnh đi kèm, nguy cơ hạ đường huyết và hoàn cảnh sống.',
  en: {
    title: 'HbA1c targets for each patient',
    abstract:
      'One figure does not fit everybody: three patients, aged 28 to 81, and their targets.',
  },
  fr: { title: "Des objectifs d'HbA1c pour chaque patient" },
  files: [
    { name: 'Muc tieu HbA1c.pdf', file_name: slides, url: `storage/${slides}` },
    { name: 'Bảng tóm tắt', file_name: slides },
  ],
});
// Starts while the first talk is still on air, so two talks run in the same room at once.
talk(PLENARY, 'Thuốc ức chế SGLT2 ở người suy tim', { start: later(2), duration: 45 }, [bao], {
  en: { title: 'SGLT2 inhibitors in heart failure' },
});
// Without a paper the talk has no abstract, translations or files.
talk(PLENARY, 'Insulin nền: bắt đầu khi nào?', { start: later(3), duration: 30 }, [van, lan]);
talk(PLENARY, 'Hỏi đáp cùng chủ tọa', { start: later(4), duration: 30 }, []);
talk(PLENARY, 'Hạ đường huyết không triệu chứng', { start: tomorrow('08:00'), duration: 90 }, [
  ...[lan, van, duc, mai, giang],
]);
// The room opens 230 minutes after loading and closes at 320; this talk fills minutes 240 to 300.
talk(NUTRITION, 'Bữa ăn Việt Nam và chỉ số đường huyết', { start: later(4), duration: 60 }, [hoa], {
  files: [{ name: 'Lời khuyên.docx', file_name: leaflet, url: `storage/${leaflet}` }],
});
talk(FOOT, 'Khám bàn chân trong ba phút', { start: tomorrow('09:00'), duration: 45 }, [thuy]);
talk(FOOT, 'Vết loét không lành: khi nào cần mổ?', { start: tomorrow('10:00'), duration: 60 }, [
  ...[hung, bao],
]);
talk(SENSORS, 'Đọc biểu đồ đường huyết liên tục', { start: tomorrow('14:00'), duration: 60 }, [
  nghia,
]);
// Nobody knows yet how long it takes.
talk(EXPERTS, 'Gặp gỡ chuyên gia', { start: tomorrow('16:30') }, [lan, van, nghia]);
// These last three give the conference, which began yesterday, a day that is over.
talk(PLENARY, 'Khai mạc', { start: yesterday('08:00'), duration: 30 }, [lan]);
talk(NUTRITION, 'Vận động cho người cao tuổi', { start: yesterday('10:00'), duration: 45 }, [hoa]);
talk(FOOT, 'Bệnh thần kinh ngoại biên', { start: yesterday('14:00'), duration: 45 }, [giang, thuy]);
