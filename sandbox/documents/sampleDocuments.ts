/*
 * Describes a sample care plan's document tree and runs as soon as it is imported. The contents
 * come first: an X-ray, PDFs, and HTML pages from a small template. Then come the folders and the
 * files that lie in them. A folder has to be created before its contents, because they need the id
 * that addFolder returns.
 */
import { at } from '../clock.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { docxOf } from './docx.ts';
import { drawChart, drawChestXray } from './drawings.ts';
import { addDocument, addFolder } from './folders.ts';
import { pdfOf } from './pdf.ts';

/**
 * The same plan that the sample notices point to, so a notice and these documents belong together.
 */
const planId = noticeTargets.carePlan.person_diseases_id;
const PDF = 'application/pdf';
const PAGE = 'text/html; charset=utf-8';

/**
 * `parentId` 0 is the top of the plan, and `daysAgo` counts backwards from today. The time of day
 * is the same for all entries, so their dates differ by whole days.
 */
const inFolder = (parentId: number, daysAgo: number) => ({
  planId,
  parentId,
  updatedAt: at(-daysAgo, '09:20').getTime(),
});

/**
 * `content` is inserted as markup, so callers pass finished HTML. `style` comes last in the
 * attribute, where a later declaration wins: "color:#fff" replaces the dark text colour.
 */
const pageOf = (title: string, content: string, style = '') =>
  Buffer.from(`<!doctype html><html lang="vi"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.6 sans-serif;margin:24px;color:#1d2939;${style}"><h1>${title}</h1>${content}</body></html>`);

/**
 * Drawn once and used twice: inside the PACS page as a data address and as a file in the picture
 * folder.
 */
const xray = drawChestXray();

/**
 * Long enough to mix headings with wrapped paragraphs; the blanks after "# " in pdfOf's titles are
 * not printed.
 */
const diet = pdfOf(
  '# Hướng dẫn ăn uống cho người đái tháo đường típ 2',
  'Tài liệu này dành cho người bệnh và người nhà. Hãy mang theo khi tái khám để bác sĩ ghi thêm những điều phù hợp với riêng bạn.',
  '# Mỗi ngày',
  'Ăn ba bữa chính đúng giờ, cách nhau bốn đến năm tiếng. Không bỏ bữa sáng, nhất là khi đang dùng thuốc hạ đường huyết.',
  'Chia đĩa ăn thành ba phần: một nửa là rau, một phần tư là đạm như cá, đậu phụ hoặc thịt nạc, một phần tư là cơm hoặc bún.',
  'Nên chọn gạo lứt, yến mạch và các loại đậu thay cho gạo trắng. Một bát cơm vơi có khoảng 30 g chất bột đường.',
  'Ăn trái cây nguyên quả, mỗi lần một nắm tay, không ép lấy nước. Ổi, bưởi, táo và thanh long ít làm tăng đường huyết hơn xoài, nhãn và mít.',
  '# Cần hạn chế',
  'Nước ngọt, trà sữa, bánh kẹo, cháo trắng và xôi làm đường huyết tăng nhanh.',
  'Muối không quá 5 g mỗi ngày: bớt nước mắm, dưa muối, mì gói và đồ hộp.',
  'Rượu bia có thể gây hạ đường huyết sau nhiều giờ, nhất là khi bụng đói.',
  '# Khi đường huyết xuống thấp',
  'Run tay, vã mồ hôi, tim đập nhanh, đói cồn cào hoặc nói lẫn là những dấu hiệu cần xử trí ngay.',
  'Đo đường huyết nếu có máy. Dưới 3,9 mmol/L: uống nửa cốc nước đường hoặc ngậm ba viên đường, nghỉ 15 phút rồi đo lại. Nếu vẫn thấp, làm lại một lần nữa.',
  'Sau khi đỡ, ăn thêm một bữa phụ nhỏ. Ghi lại thời điểm và những gì đã ăn trước đó để trao đổi với bác sĩ.',
  'Người bệnh lơ mơ hoặc không nuốt được: không đổ nước vào miệng, đặt nằm nghiêng và gọi 115.',
  '# Vận động',
  'Đi bộ nhanh 30 phút mỗi ngày, năm ngày một tuần. Mang giày vừa chân, kiểm tra bàn chân mỗi tối và luôn có sẵn vài viên đường trong túi.',
  'Không tập khi đường huyết trên 14 mmol/L, khi sốt hoặc khi có vết loét ở bàn chân.',
);

/** One line for each day of the last three months. */
const diary = pdfOf(
  '# Nhật ký đường huyết',
  ...Array.from({ length: 90 }, (_, index) => {
    // Counts from -90 up to -1, so the oldest day is printed first.
    const date = at(index - 90).toLocaleDateString('vi-VN');
    // The multipliers share no factor with 45 and 60, so neighbouring days jump about while the
    // values stay within 7.8 to 12.2 and 9.2 to 15.1. Index 2 gives 78 + 74 % 45 = 107 and 92 +
    // 106 % 60 = 138.
    const [fasting, evening] = [78 + ((index * 37) % 45), 92 + ((index * 53) % 60)];
    // The Vietnamese locale writes a decimal comma and drops a zero after it: 107 becomes 10,7 and
    // 80 becomes 8.
    const written = (value: number) => (value / 10).toLocaleString('vi-VN');
    return `${date}: lúc đói ${written(fasting)}, sau ăn tối ${written(evening)} mmol/L`;
  }),
);

/**
 * Month 4 gives glucose 8,4, HbA1c 7,2 and creatinine 66. Glucose starts at 8 and HbA1c at 7, so
 * both miss their normal range in any month, while creatinine stays within it, at most 74 in
 * December.
 */
const resultOf = (month: number) =>
  pdfOf(
    `# Phiếu xét nghiệm tháng ${month}`,
    'Bệnh nhân: Nguyễn Thị Hoa',
    `Đường huyết lúc đói: ${8 + (month % 4)},${month % 10} mmol/L (3,9 – 6,4)`,
    `HbA1c: ${7 + (month % 2)},${(month * 3) % 10} % (dưới 7,0)`,
    `Creatinin: ${62 + month} µmol/L (44 – 80)`,
    'Cholesterol toàn phần: 5,4 mmol/L (dưới 5,2)',
  );

// The top of the plan: folders, and files of each kind.

const pictures = addFolder(inFolder(0, 12), 'Hình ảnh');
/**
 * Kept because its id is the parent of a file and of a further folder below.
 */
const oldResults = addFolder(inFolder(0, 40), 'Xét nghiệm năm trước');
// The id is not kept and nothing is put inside, which gives an example of an empty folder.
addFolder(inFolder(0, 90), 'Giấy tờ bảo hiểm');

addDocument(inFolder(0, 3), 'Hướng dẫn ăn uống.pdf', diet, PDF);
addDocument(inFolder(0, 1), 'Nhật ký đường huyết.pdf', diary, PDF);
// Eleven sheets, dated from 310 days back for month 2 to 10 days back for month 12. With the three
// folders and the seven other files this makes 21 entries at the top, one more than the default
// page of 20 in requests.ts.
for (let month = 2; month <= 12; month += 1) {
  const name = `Phiếu xét nghiệm tháng ${month}.pdf`;
  addDocument(inFolder(0, 370 - month * 30), name, resultOf(month), PDF);
}
addDocument(
  inFolder(0, 5),
  'Biểu đồ đường huyết.png',
  drawChart(
    'Đường huyết lúc đói (mmol/L)',
    [9.1, 8.7, 9.8, 10.4, 8.9, 7.6, 8.2, 9.3, 12.8, 13.1, 14.2, 9.9, 8.4],
  ),
  'image/png',
);
addDocument(
  inFolder(0, 15),
  'Biểu đồ HbA1c.png',
  drawChart('HbA1c theo tháng (%)', [7.4, 7.2, 7.6, 7.9, 7.5, 7.3, 7.2, 7.7, 8.1]),
  'image/png',
);
addDocument(
  inFolder(0, 8),
  'Giấy chuyển tuyến.docx',
  docxOf(
    'GIẤY CHUYỂN TUYẾN',
    'Kính gửi: Khoa Nội tiết, Bệnh viện Đa khoa Minh Tâm',
    'Người bệnh: Nguyễn Thị Hoa. Chẩn đoán: đái tháo đường típ 2, đường huyết dao động.',
    'Đề nghị quý khoa khám và điều chỉnh thuốc.',
  ),
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
);
// The picture is embedded in the page as base64, so the page needs no second file to show it.
addDocument(
  inFolder(0, 6),
  'Phim chụp ngực (PACS)',
  pageOf(
    'Chụp X-quang ngực thẳng',
    `<img src="data:image/png;base64,${Buffer.from(xray).toString('base64')}" alt="Phim chụp ngực" style="width:100%">`,
    'background:#0c0c0d;color:#fff',
  ),
  PAGE,
);
addDocument(
  inFolder(0, 2),
  'Theo dõi bàn chân',
  pageOf(
    'Theo dõi bàn chân tại nhà',
    '<p>Mỗi tối, dùng gương soi lòng bàn chân và kẽ ngón. Chụp ảnh và gửi bác sĩ khi thấy vết phồng, đổi màu hoặc rỉ dịch.</p>',
  ),
  PAGE,
);

addDocument(inFolder(pictures.id, 6), 'X-quang ngực thẳng.png', xray, 'image/png');
/**
 * A folder within a folder, so the tree is three levels deep counting the top.
 */
const firstYear = addFolder(inFolder(oldResults.id, 400), 'Sáu tháng đầu năm');
// Shares its name and figures with the sheet for month 3 at the top; the parent folder is what
// tells them apart.
addDocument(inFolder(firstYear.id, 540), 'Phiếu xét nghiệm tháng 3.pdf', resultOf(3), PDF);
addDocument(inFolder(oldResults.id, 410), 'Phiếu xét nghiệm tháng 11.pdf', resultOf(11), PDF);
