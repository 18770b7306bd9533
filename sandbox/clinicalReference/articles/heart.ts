/*
 * Holds the sample topics on heart, vessels and blood lipids as plain data, with no logic of its
 * own. pages.ts turns each entry into a page: the slug becomes part of its address, the texts
 * become sections, and grades, references and graphics become links. Slugs in `related` may point
 * to topics of another list, as 'benh-than-man' does to metabolism.ts. The spec follows the links
 * of the finished pages, so a mistyped slug, grade, graphic or citation shows up there and not in
 * the type check.
 */
import type { Article } from './article.ts';

/**
 * Texts are put into the page as HTML, so markup such as <sub> works and any new tag must be
 * closed. The first row of a table is its heading. Table and treatment lean on each other: a
 * systolic pressure of 165 falls in the row 160–179, which is "Độ 2", and the treatment starts a
 * combination from that degree. In the table for atrial fibrillation the two age rows exclude each
 * other, so a patient of 76 with hypertension scores 2 + 1 = 3. The spec also wants over 20
 * results for "tang huyet ap", so removing mentions can fail it.
 */
export const heart: Article[] = [
  {
    slug: 'tang-huyet-ap',
    title: 'Tăng huyết áp ở người lớn',
    english: 'Hypertension in adults',
    terms: ['tăng huyết áp', 'hypertension', 'huyết áp cao', 'tăng huyết áp kháng trị'],
    summary:
      'Tăng huyết áp thường không có triệu chứng và được phát hiện khi đo huyết áp định kỳ. Điều trị làm giảm đột quỵ, suy tim và bệnh thận mạn.',
    diagnosis: [
      'Huyết áp tại phòng khám ≥ 140/90 mmHg ở ít nhất hai lần khám, hoặc trung bình đo tại nhà ≥ 135/85 mmHg.',
      'Loại trừ tăng huyết áp áo choàng trắng bằng đo tại nhà hoặc Holter huyết áp 24 giờ.',
      'Xét nghiệm ban đầu: creatinin và eGFR (mL/phút/1,73 m<sup>2</sup>), kali, đường huyết, lipid, tổng phân tích nước tiểu, điện tâm đồ.',
    ],
    table: {
      title: 'Phân độ huyết áp tại phòng khám (mmHg)',
      rows: [
        ['Phân độ', 'Tâm thu', 'Tâm trương'],
        ['Bình thường cao', '130–139', '85–89'],
        ['Độ 1', '140–159', '90–99'],
        ['Độ 2', '160–179', '100–109'],
        ['Độ 3', '≥ 180', '≥ 110'],
      ],
    },
    treatment: [
      [
        'Giảm muối dưới 5 g mỗi ngày, giảm cân, tập thể lực và hạn chế rượu bia cho mọi người bệnh tăng huyết áp.',
        '1A',
      ],
      [
        'Khởi đầu bằng phối hợp ức chế men chuyển hoặc chẹn thụ thể với chẹn kênh canxi hoặc lợi tiểu khi huyết áp từ độ 2.',
        '1A',
      ],
      ['Đích tâm thu dưới 130 mmHg ở người nguy cơ tim mạch cao nếu dung nạp được.', '2B'],
    ],
    followUp: [
      'Tái khám sau 4 tuần khi đổi thuốc, sau đó mỗi 3–6 tháng.',
      'Kiểm tra kali và creatinin 1–2 tuần sau khi bắt đầu ức chế men chuyển.',
    ],
    related: ['suy-tim', 'benh-than-man', 'dot-quy-thieu-mau'],
    graphics: ['101', '102'],
    references: [1, 4],
  },
  {
    slug: 'suy-tim',
    title: 'Suy tim phân suất tống máu giảm',
    english: 'Heart failure with reduced ejection fraction',
    terms: ['suy tim', 'heart failure', 'phân suất tống máu giảm'],
    summary:
      'Suy tim với phân suất tống máu ≤ 40 % được điều trị bằng bốn nhóm thuốc nền. Tăng huyết áp và bệnh mạch vành là nguyên nhân thường gặp nhất.',
    diagnosis: [
      'Khó thở khi gắng sức, phù, tĩnh mạch cổ nổi; NT-proBNP ≥ 125 pg/mL ở người bệnh ngoại trú.',
      'Siêu âm tim xác định phân suất tống máu và nguyên nhân.',
      'Tìm yếu tố làm nặng: thiếu máu, rung nhĩ, tăng huyết áp chưa kiểm soát.',
    ],
    table: {
      title: 'Liều khởi đầu và liều đích',
      rows: [
        ['Thuốc', 'Khởi đầu', 'Đích'],
        ['Bisoprolol', '1,25 mg × 1', '10 mg × 1'],
        ['Spironolacton', '12,5–25 mg × 1', '25–50 mg × 1'],
        ['Dapagliflozin', '10 mg × 1', '10 mg × 1'],
        ['Sacubitril/valsartan', '24/26 mg × 2', '97/103 mg × 2'],
      ],
    },
    treatment: [
      [
        'Phối hợp sớm bốn nhóm: ức chế hệ renin, chẹn beta, kháng aldosteron và ức chế SGLT2.',
        '1A',
      ],
      ['Lợi tiểu quai theo dấu hiệu ứ dịch, giảm liều khi hết phù.', '1B'],
      ['Truyền sắt khi ferritin dưới 100 ng/mL.', '2B'],
    ],
    followUp: [
      'Cân mỗi sáng; tăng trên 2 kg trong 3 ngày cần liên hệ bác sĩ.',
      'Kiểm tra kali, creatinin và huyết áp 1–2 tuần sau mỗi lần tăng liều.',
    ],
    related: ['tang-huyet-ap', 'rung-nhi', 'thieu-mau-thieu-sat'],
    graphics: ['103'],
    references: [2, 3],
  },
  {
    slug: 'rung-nhi',
    title: 'Rung nhĩ',
    english: 'Atrial fibrillation',
    terms: ['rung nhĩ', 'atrial fibrillation', 'loạn nhịp'],
    summary:
      'Rung nhĩ làm tăng nguy cơ đột quỵ. Quyết định dùng chống đông dựa vào thang CHA<sub>2</sub>DS<sub>2</sub>-VASc, không dựa vào triệu chứng.',
    diagnosis: [
      'Điện tâm đồ: mất sóng P, khoảng RR không đều.',
      'Đánh giá tăng huyết áp, bệnh van tim, cường giáp và ngưng thở khi ngủ.',
    ],
    table: {
      title: 'Thang CHA<sub>2</sub>DS<sub>2</sub>-VASc',
      rows: [
        ['Yếu tố', 'Điểm'],
        ['Suy tim', '1'],
        ['Tăng huyết áp', '1'],
        ['Tuổi ≥ 75', '2'],
        ['Đái tháo đường', '1'],
        ['Tiền sử đột quỵ', '2'],
        ['Bệnh mạch máu', '1'],
        ['Tuổi 65–74', '1'],
        ['Giới nữ', '1'],
      ],
    },
    treatment: [
      ['Chống đông đường uống trực tiếp khi nguy cơ đột quỵ trung bình trở lên.', '1A'],
      ['Kiểm soát tần số thất bằng chẹn beta, đích dưới 110 lần/phút khi nghỉ.', '2B'],
    ],
    followUp: ['Kiểm tra chức năng thận và công thức máu ít nhất mỗi năm khi dùng chống đông.'],
    related: ['dot-quy-thieu-mau', 'suy-tim', 'cuong-giap'],
    graphics: ['104'],
    references: [4, 5],
  },
  {
    slug: 'hoi-chung-vanh-cap',
    title: 'Hội chứng vành cấp',
    english: 'Acute coronary syndrome',
    terms: ['hội chứng vành cấp', 'nhồi máu cơ tim', 'acute coronary syndrome', 'đau ngực'],
    summary:
      'Đau ngực kiểu mạch vành trên 20 phút cần ghi điện tâm đồ trong 10 phút đầu. ST chênh lên cần tái tưới máu ngay.',
    diagnosis: [
      'Điện tâm đồ 12 chuyển đạo, ghi lại sau 15–30 phút nếu còn đau.',
      'Troponin độ nhạy cao lúc vào và sau 1–3 giờ.',
    ],
    table: {
      title: 'Mốc thời gian',
      rows: [
        ['Việc cần làm', 'Trong vòng'],
        ['Điện tâm đồ', '10 phút'],
        ['Can thiệp mạch vành khi ST chênh lên', '120 phút'],
        ['Tiêu sợi huyết nếu không kịp can thiệp', '30 phút'],
      ],
    },
    treatment: [
      ['Aspirin 150–300 mg nhai ngay khi nghi ngờ.', '1A'],
      ['Statin cường độ cao trong 24 giờ đầu.', '1A'],
      ['Thở oxy chỉ khi SpO<sub>2</sub> dưới 90 %.', '1B'],
    ],
    followUp: ['Phục hồi chức năng tim, kiểm soát tăng huyết áp, LDL-C dưới 1,4 mmol/L.'],
    related: ['roi-loan-lipid', 'suy-tim'],
    graphics: [],
    references: [4, 5],
  },
  {
    slug: 'dot-quy-thieu-mau',
    title: 'Đột quỵ thiếu máu não cấp',
    english: 'Acute ischaemic stroke',
    terms: ['đột quỵ', 'nhồi máu não', 'stroke', 'tai biến mạch máu não'],
    summary:
      'Khởi phát đột ngột yếu nửa người, méo miệng hoặc nói khó là cấp cứu. Thời gian từ lúc khởi phát quyết định cách tái thông mạch.',
    diagnosis: [
      'Chụp cắt lớp sọ não không thuốc cản quang ngay để loại trừ xuất huyết.',
      'Đường huyết mao mạch: hạ đường huyết có thể giống đột quỵ.',
    ],
    table: {
      title: 'Huyết áp trong 24 giờ đầu',
      rows: [
        ['Tình huống', 'Giữ dưới (mmHg)'],
        ['Trước tiêu sợi huyết', '185/110'],
        ['Sau tiêu sợi huyết', '180/105'],
        ['Không tái thông mạch', '220/120'],
      ],
    },
    treatment: [
      ['Tiêu sợi huyết tĩnh mạch trong 4,5 giờ đầu khi không có chống chỉ định.', '1A'],
      ['Lấy huyết khối cơ học khi tắc mạch lớn trong 6 giờ, chọn lọc đến 24 giờ.', '1A'],
    ],
    followUp: ['Tìm rung nhĩ, điều trị tăng huyết áp lâu dài, tập phục hồi chức năng sớm.'],
    related: ['rung-nhi', 'tang-huyet-ap'],
    graphics: [],
    references: [4, 5],
  },
  {
    slug: 'roi-loan-lipid',
    title: 'Rối loạn lipid máu',
    english: 'Dyslipidaemia',
    terms: ['rối loạn lipid máu', 'mỡ máu', 'cholesterol', 'dyslipidaemia'],
    summary: 'Đích LDL-C phụ thuộc nguy cơ tim mạch chung, không chỉ trị số xét nghiệm.',
    diagnosis: [
      'Xét nghiệm lipid không cần nhịn đói trừ khi triglycerid trên 4,5 mmol/L.',
      'Loại trừ suy giáp, hội chứng thận hư và thuốc làm tăng lipid.',
    ],
    table: {
      title: 'Đích LDL-C theo nguy cơ',
      rows: [
        ['Nguy cơ', 'LDL-C (mmol/L)'],
        ['Rất cao', '< 1,4'],
        ['Cao', '< 1,8'],
        ['Trung bình', '< 2,6'],
      ],
    },
    treatment: [
      ['Statin là lựa chọn đầu tay; thêm ezetimib khi chưa đạt đích.', '1A'],
      ['Fenofibrat khi triglycerid trên 5,6 mmol/L để phòng viêm tuỵ.', '2C'],
    ],
    followUp: ['Kiểm tra lipid và ALT sau 6–12 tuần, sau đó mỗi năm.'],
    related: ['hoi-chung-vanh-cap', 'suy-giap'],
    graphics: [],
    references: [4],
  },
];
