/*
 * Fills the tables and the store with sample documents once, while the module loads. `into` binds
 * a circle and a folder, and its helpers add rows there directly, without the checks that requests
 * pass. Order counts: a folder must exist before anything can go into it, and the number of rows
 * so far becomes part of keys and ids. The samples cover nested and empty folders, several kinds
 * of file, links, studies, one very long list and a conference room.
 */
import type { CircleAttachment } from '../../src/api/records/circles.ts';
import { FIRST_CIRCLE, LARGE_CIRCLE, OPEN_CIRCLE } from '../circles/samples.ts';
import { at } from '../clock.ts';
import { conferenceRooms } from '../conferences/samples.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { docxOf } from '../papers/docx.ts';
import { chartOf, paperPhotoOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { xlsxOf } from '../papers/xlsx.ts';
import { zipOf } from '../papers/zip.ts';
import { addFile, type Content } from '../storage.ts';
import { FOLDER } from './bucket.ts';
import { files, folders } from './documents.ts';

/**
 * The order of both lists must agree. The cast is needed because `map` yields an array of unknown
 * length.
 */
const [anh, lan, duc, thao] = [doctors.anh, doctors.lan, doctors.duc, doctors.thao].map(
  (doctor) => accountOf(doctor).id,
) as [number, number, number, number];

/** Adds to one folder of a circle. */
const into = (circle_id: number, folder_id = 0) => {
  // A larger `daysAgo` means an older row, which stands further down in its list.
  const entry = (name: string, daysAgo: number) => ({
    circle_id,
    folder_id,
    name,
    updatedAt: at(-daysAgo, '10:20'),
  });
  const add = (
    [name, by, daysAgo]: About,
    more: Partial<CircleAttachment> & Pick<CircleAttachment, 'type'>,
  ) => files.add({ ...entry(name, daysAgo), uploaded_by: by, ...more });
  return {
    // Returns the id, so that `into` can go one level deeper.
    folder: (name: string, by: number, daysAgo: number) =>
      folders.add({ ...entry(name, daysAgo), created_by: by }).id,
    file: (about: About, content: Content) => {
      // The day in seconds plus the number of rows so far, so that files of the same day get
      // different numbers.
      const seconds = Math.round(at(-about[2]).getTime() / 1000) + files.size;
      // Built like the key of an uploaded file: the guard reads the circle from the same place.
      const key = `${FOLDER}/${circle_id}/${seconds}_${about[0]}`;
      add(about, { type: 1, file_name: addFile(key, content) });
    },
    link: (about: About, url: string) => add(about, { type: 2, url }),
    // Type 1 like a file, but with `pac` in place of a `file_name`, so deleting one touches
    // nothing in the store. The id differs each time, since every study adds a row.
    study: (about: About, status: number, accession: string) =>
      add(about, { type: 1, pac: { id: 9700 + files.size, status, accession } }),
  };
};

type About = [name: string, uploadedBy: number, daysAgo: number];

const top = into(FIRST_CIRCLE);

/**
 * Listed by date and not in this order: 6 days, then 20, then 45. The third stays empty, so its id
 * is not kept.
 */
const guidelines = top.folder('Phác đồ điều trị', anh, 20);
const cases = top.folder('Ca lâm sàng', lan, 6);
top.folder('Bài giảng', duc, 45);

top.file(
  ['Mục tiêu đường huyết theo nhóm bệnh nhân.pdf', anh, 1],
  pdfOf(
    '# Mục tiêu đường huyết theo nhóm bệnh nhân',
    'Người trẻ, mới mắc, không bệnh tim mạch: HbA1c dưới 6,5 % nếu đạt được mà không hạ đường huyết.',
    'Đa số người trưởng thành: HbA1c dưới 7,0 %, đường huyết lúc đói 4,4 – 7,2 mmol/L.',
    'Người cao tuổi nhiều bệnh nền: HbA1c dưới 8,0 %, tránh hạ đường huyết là ưu tiên.',
  ),
);
top.file(
  ['Phiếu khảo sát bàn chân.docx', lan, 2],
  docxOf('PHIẾU KHẢO SÁT BÀN CHÂN', 'Mạch mu chân:', 'Cảm giác monofilament:', 'Vết loét:'),
);
top.file(
  ['Lịch trực quý này.xlsx', thao, 4],
  xlsxOf([
    ['Tuần', 'Bác sĩ', 'Số ca'],
    [1, 'Lê Hoàng Thảo', 14],
    [2, 'Trần Anh Đức', 11],
  ]),
);
top.file(
  ['Biểu đồ HbA1c của khoa.png', anh, 5],
  chartOf('HbA1c trung bình (%)', [8.4, 8.1, 7.9, 7.8, 7.5, 7.4]),
);
top.file(
  ['Giấy mời hội thảo.jpg', duc, 8],
  paperPhotoOf('GIẤY MỜI', 'Hội thảo Nội tiết thực hành', '8 giờ sáng thứ Bảy', 'Hội trường A'),
);
// Handed over as a function, which `file` passes on to `addFile` without calling it.
top.file(['Biểu mẫu cho phòng khám.zip', lan, 9], () =>
  zipOf({ 'Đọc trước.txt': 'Mỗi biểu mẫu in hai mặt.', 'Hẹn tái khám.txt': 'Ngày hẹn: ………' }),
);
top.link(['Khuyến cáo ADA mới nhất', duc, 10], 'https://example.org/khuyen-cao-ada');
// The three studies have the statuses 2, 1 and 0, so that each of these occurs.
top.study(['X-quang ngực thẳng', lan, 11], 2, 'CR-240311');
top.study(['CT tuyến thượng thận', anh, 12], 1, 'CT-240298');
top.study(['MRI tuyến yên', thao, 13], 0, 'MR-240275');

const treatment = into(FIRST_CIRCLE, guidelines);
/**
 * Made after its parent, whose id it needs, though its date is older: 22 days against 20. The
 * cleanup in documents.ts goes by the order of the rows, not by dates.
 */
const insulin = treatment.folder('Insulin', anh, 22);
treatment.file(
  ['Cường giáp.pdf', anh, 21],
  pdfOf('# Cường giáp', 'Methimazole 10 – 30 mg mỗi ngày, kiểm tra FT4 sau bốn đến sáu tuần.'),
);
into(FIRST_CIRCLE, insulin).file(
  ['Khởi trị insulin nền.pdf', lan, 23],
  pdfOf(
    '# Khởi trị insulin nền',
    'Bắt đầu 0,1 – 0,2 đơn vị/kg mỗi ngày, tăng 2 đơn vị mỗi 3 ngày.',
  ),
);
into(FIRST_CIRCLE, cases).file(
  ['Nhiễm toan ceton ở người trẻ.pdf', lan, 6],
  pdfOf('# Nhiễm toan ceton ở người trẻ', 'Nam, 22 tuổi, khát nhiều và sụt 6 kg trong một tháng.'),
);

into(OPEN_CIRCLE).file(
  ['Thực đơn bảy ngày.pdf', anh, 3],
  pdfOf('# Thực đơn bảy ngày', 'Mỗi bữa: nửa đĩa rau, một phần tư đạm, một phần tư tinh bột.'),
);

/** As many as a circle gathers in years */
const NEWSLETTERS = 2400;
/**
 * Number 1 is 2399 days old and number 2400 is from today, so the highest number leads the list.
 * Every third one, 3, 6 and so on, has another author: 800 of the 2400.
 */
const archive = into(LARGE_CIRCLE);
for (let number = 1; number <= NEWSLETTERS; number += 1)
  archive.file(
    [`Bản tin hô hấp số ${number}.pdf`, number % 3 ? lan : duc, NEWSLETTERS - number],
    pdfOf(`# Bản tin hô hấp số ${number}`, 'Tin ngắn cho người bệnh hen và gia đình.'),
  );

/**
 * Only the first room gets documents, and without any room nothing is added.
 */
const [plenary] = conferenceRooms;
if (plenary) {
  const room = into(plenary.id);
  // All here is uploaded by the creator of the room, in keeping with `rightToAdd`, which lets only
  // the owner add there. The spec counts this folder and the file below as the two entries at the
  // top.
  const slides = room.folder('Bài trình bày', plenary.created_by, 1);
  into(plenary.id, slides).file(
    ['Mở đầu.pdf', plenary.created_by, 1],
    pdfOf('# Chào mừng quý đồng nghiệp', 'Chương trình gồm ba phần và một giờ thảo luận.'),
  );
  room.file(
    ['Chương trình.pdf', plenary.created_by, 2],
    pdfOf('# Chương trình', '8:00 Khai mạc', '8:30 Mục tiêu điều trị', '10:00 Thảo luận'),
  );
}
