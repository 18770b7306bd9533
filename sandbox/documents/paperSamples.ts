/*
 * Prepares sample papers for a patient with type 2 diabetes as PDFs. The diet guide and the diary
 * are built once, when the module loads, so the diary's dates are fixed at that moment, while a
 * result sheet is built on each call. The figures come from arithmetic on the day or the month and
 * not from chance, so they stay the same from run to run.
 */
import { at } from '../clock.ts';
import { pdfOf } from '../papers/pdf.ts';

export const diet = pdfOf(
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
export const diary = pdfOf(
  '# Nhật ký đường huyết',
  ...Array.from({ length: 90 }, (_, index) => {
    // Index 0 gives -90 and index 89 gives -1, so the lines run from the oldest day to the newest
    // and leave out today.
    const date = at(index - 90).toLocaleDateString('vi-VN');
    // Tenths of a mmol/L, scattered by the remainders: fasting stays within 78 to 122 and evening
    // within 92 to 151. Index 1 gives 78 + 37 = 115 and 92 + 53 = 145, written as 11,5 and 14,5.
    const [fasting, evening] = [78 + ((index * 37) % 45), 92 + ((index * 53) % 60)];
    const written = (value: number) => (value / 10).toLocaleString('vi-VN');
    return `${date}: lúc đói ${written(fasting)}, sau ăn tối ${written(evening)} mmol/L`;
  }),
);

/**
 * The month alone decides the figures. Month 11 gives glucose 11,1 (8 + 3, then 11 % 10), HbA1c
 * 8,3 (7 + 1, then 33 % 10) and creatinine 73.
 */
export const resultOf = (month: number) =>
  pdfOf(
    `# Phiếu xét nghiệm tháng ${month}`,
    'Bệnh nhân: Nguyễn Thị Hoa',
    `Đường huyết lúc đói: ${8 + (month % 4)},${month % 10} mmol/L (3,9 – 6,4)`,
    `HbA1c: ${7 + (month % 2)},${(month * 3) % 10} % (dưới 7,0)`,
    `Creatinin: ${62 + month} µmol/L (44 – 80)`,
    'Cholesterol toàn phần: 5,4 mmol/L (dưới 5,2)',
  );
