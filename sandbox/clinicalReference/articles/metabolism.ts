/*
 * Holds the sample topics on diabetes, thyroid, gout, kidney and bone, as data that pages.ts lays
 * out and links. Several topics lean on the heart list: 'tang-huyet-ap', 'roi-loan-lipid' and
 * 'rung-nhi' are slugs from heart.ts, so these entries need both lists to be among the articles.
 * The figure with the key 105 is shared by diabetes and chronic kidney disease. Order inside an
 * entry matters where rows and pairs are read by position: headings come first in a table, and the
 * grade comes second in a treatment.
 */
import type { Article } from './article.ts';

/**
 * Limits of kidney function recur in several places and need to be changed together. With an eGFR
 * of 28 the kidney table gives G4 (15–29), its follow-up asks for a nephrologist below 30, the
 * diabetes treatment starts metformin from 30 upwards, and figure 105 says not to use it below 30.
 * The gout table likewise avoids colchicin under 30. Names such as HbA<sub>1c</sub> and
 * FT<sub>4</sub> carry their markup in texts and table cells, while `terms` are written as plain
 * words. References are numbers here and become one comma-separated address, so [4, 5] turns into
 * "4,5".
 */
export const metabolism: Article[] = [
  {
    slug: 'dai-thao-duong-tip-2',
    title: 'Đái tháo đường típ 2',
    english: 'Type 2 diabetes mellitus',
    terms: ['đái tháo đường', 'đái tháo đường típ 2', 'tiểu đường', 'diabetes', 'metformin'],
    summary:
      'Điều trị nhằm phòng biến chứng mạch máu nhỏ và mạch máu lớn. Thuốc được chọn theo bệnh tim mạch, bệnh thận mạn, cân nặng và nguy cơ hạ đường huyết.',
    diagnosis: [
      'HbA<sub>1c</sub> ≥ 6,5 %, hoặc đường huyết đói ≥ 7,0 mmol/L, hoặc ≥ 11,1 mmol/L sau nghiệm pháp dung nạp glucose; lặp lại nếu không có triệu chứng.',
      'Khám bàn chân, đáy mắt và albumin niệu ngay khi chẩn đoán.',
    ],
    table: {
      title: 'Đích điều trị',
      rows: [
        ['Chỉ số', 'Đa số người lớn', 'Người già yếu'],
        ['HbA<sub>1c</sub>', '< 7 %', '< 8 %'],
        ['Đường huyết đói', '4,4–7,2 mmol/L', '5,0–8,3 mmol/L'],
        ['Huyết áp', '< 130/80 mmHg', '< 140/90 mmHg'],
      ],
    },
    treatment: [
      ['Metformin cùng thay đổi lối sống nếu eGFR từ 30 mL/phút/1,73 m<sup>2</sup>.', '1A'],
      [
        'Ưu tiên ức chế SGLT2 hoặc đồng vận GLP-1 khi có bệnh tim mạch, suy tim hoặc bệnh thận mạn.',
        '1A',
      ],
      ['Thêm insulin nền khi HbA<sub>1c</sub> còn trên 10 % hoặc có triệu chứng dị hoá.', '2B'],
    ],
    followUp: ['HbA<sub>1c</sub> mỗi 3 tháng đến khi đạt đích; kiểm soát tăng huyết áp và lipid.'],
    related: ['benh-than-man', 'tang-huyet-ap', 'roi-loan-lipid'],
    graphics: ['105'],
    references: [4, 5],
  },
  {
    slug: 'suy-giap',
    title: 'Suy giáp nguyên phát',
    english: 'Primary hypothyroidism',
    terms: ['suy giáp', 'hypothyroidism', 'levothyroxin'],
    summary: 'TSH tăng với FT<sub>4</sub> thấp xác định suy giáp nguyên phát.',
    diagnosis: ['Mệt, sợ lạnh, táo bón, tăng cân; TSH là xét nghiệm đầu tiên.'],
    table: {
      title: 'Đọc xét nghiệm tuyến giáp',
      rows: [
        ['TSH', 'FT<sub>4</sub>', 'Nghĩ đến'],
        ['Cao', 'Thấp', 'Suy giáp nguyên phát'],
        ['Cao', 'Bình thường', 'Suy giáp dưới lâm sàng'],
        ['Thấp', 'Cao', 'Cường giáp'],
      ],
    },
    treatment: [
      [
        'Levothyroxin khoảng 1,6 µg/kg mỗi ngày, uống lúc đói; người bệnh mạch vành bắt đầu 12,5–25 µg.',
        '1A',
      ],
    ],
    followUp: ['TSH sau 6–8 tuần mỗi khi đổi liều, sau đó mỗi năm.'],
    related: ['cuong-giap', 'roi-loan-lipid'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'cuong-giap',
    title: 'Cường giáp và bệnh Graves',
    english: 'Hyperthyroidism and Graves disease',
    terms: ['cường giáp', 'basedow', 'graves', 'hyperthyroidism'],
    summary: 'Bệnh Graves là nguyên nhân thường gặp nhất của cường giáp ở người trẻ.',
    diagnosis: [
      'TSH thấp, FT<sub>4</sub> hoặc T<sub>3</sub> cao; kháng thể thụ thể TSH dương tính.',
    ],
    table: {
      title: 'So sánh cách điều trị',
      rows: [
        ['Cách', 'Ưu điểm', 'Lưu ý'],
        ['Thiamazol', 'Không phá huỷ tuyến', 'Tái phát khoảng một nửa'],
        ['Iod phóng xạ', 'Dứt điểm', 'Suy giáp về sau, tránh khi có thai'],
        ['Phẫu thuật', 'Nhanh', 'Cần phẫu thuật viên có kinh nghiệm'],
      ],
    },
    treatment: [
      ['Thiamazol 12–18 tháng; dặn ngừng thuốc và thử công thức máu khi sốt hoặc đau họng.', '1B'],
      ['Propranolol để giảm run và nhịp nhanh.', '1B'],
    ],
    followUp: ['FT<sub>4</sub> mỗi 4–6 tuần đến khi ổn định.'],
    related: ['suy-giap', 'rung-nhi'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'gut',
    title: 'Bệnh gút',
    english: 'Gout',
    terms: ['gút', 'gout', 'acid uric', 'allopurinol'],
    summary: 'Cơn gút cấp gây sưng đau dữ dội một khớp, thường ở ngón chân cái.',
    diagnosis: [
      'Tinh thể urat trong dịch khớp là tiêu chuẩn vàng; acid uric có thể bình thường trong cơn.',
    ],
    table: {
      title: 'Thuốc trong cơn cấp',
      rows: [
        ['Thuốc', 'Liều', 'Tránh khi'],
        ['Colchicin', '1 mg, sau 1 giờ 0,5 mg', 'eGFR < 30'],
        ['Naproxen', '500 mg × 2', 'Loét dạ dày, suy tim'],
        ['Prednisolon', '30 mg × 5 ngày', 'Nhiễm trùng chưa kiểm soát'],
      ],
    },
    treatment: [
      ['Allopurinol khởi đầu 100 mg, tăng dần đến khi acid uric dưới 360 µmol/L.', '1B'],
      ['Đổi lợi tiểu thiazid sang thuốc khác khi điều trị tăng huyết áp.', '2C'],
    ],
    followUp: ['Acid uric mỗi 4 tuần khi chỉnh liều; dự phòng colchicin 3–6 tháng đầu.'],
    related: ['benh-than-man', 'tang-huyet-ap'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'benh-than-man',
    title: 'Bệnh thận mạn',
    english: 'Chronic kidney disease',
    terms: ['bệnh thận mạn', 'suy thận mạn', 'chronic kidney disease', 'albumin niệu'],
    summary:
      'Bệnh thận mạn là bất thường cấu trúc hoặc chức năng thận trên 3 tháng. Tăng huyết áp và đái tháo đường là nguyên nhân hàng đầu.',
    diagnosis: [
      'eGFR dưới 60 mL/phút/1,73 m<sup>2</sup> hoặc tỷ số albumin/creatinin niệu từ 3 mg/mmol, kéo dài trên 3 tháng.',
    ],
    table: {
      title: 'Giai đoạn theo eGFR (mL/phút/1,73 m<sup>2</sup>)',
      rows: [
        ['Giai đoạn', 'eGFR'],
        ['G1', '≥ 90'],
        ['G2', '60–89'],
        ['G3a', '45–59'],
        ['G3b', '30–44'],
        ['G4', '15–29'],
        ['G5', '< 15'],
      ],
    },
    treatment: [
      ['Ức chế men chuyển hoặc chẹn thụ thể khi có albumin niệu và tăng huyết áp.', '1A'],
      ['Ức chế SGLT2 khi eGFR từ 20 và có albumin niệu.', '1A'],
    ],
    followUp: ['Hội chẩn thận học khi eGFR dưới 30 hoặc giảm trên 5 mỗi năm.'],
    related: ['tang-huyet-ap', 'dai-thao-duong-tip-2'],
    graphics: ['105'],
    references: [3, 4],
  },
  {
    slug: 'loang-xuong',
    title: 'Loãng xương sau mãn kinh',
    english: 'Postmenopausal osteoporosis',
    terms: ['loãng xương', 'osteoporosis', 'mật độ xương'],
    summary: 'Gãy xương do chấn thương nhẹ đủ để chẩn đoán loãng xương.',
    diagnosis: ['T-score ≤ −2,5 ở cột sống thắt lưng, cổ xương đùi hoặc toàn bộ khớp háng.'],
    table: {
      title: 'Đọc T-score',
      rows: [
        ['T-score', 'Kết luận'],
        ['≥ −1', 'Bình thường'],
        ['−1 đến −2,5', 'Thiểu xương'],
        ['≤ −2,5', 'Loãng xương'],
      ],
    },
    treatment: [
      ['Bisphosphonat đường uống là lựa chọn đầu tay.', '1A'],
      ['Bổ sung canxi và vitamin D khi khẩu phần thiếu.', '2B'],
    ],
    followUp: ['Đo mật độ xương lại sau 2 năm; xét nghỉ thuốc sau 5 năm.'],
    related: ['cuong-giap'],
    graphics: [],
    references: [5],
  },
];
