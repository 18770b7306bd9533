/*
 * Holds the sample topics on airways and infections in the same form as the other article lists,
 * as data without logic. Each `related` slug here points to a topic of this same list, so renaming
 * a slug means changing its neighbours too. The links run one way unless both sides name each
 * other: 'cum-mua' points to 'viem-phoi', which doesn't point back. Where `graphics` is filled,
 * the treatment section ends with a link to those figures; an empty list leaves that link out.
 */
import type { Article } from './article.ts';

/**
 * Tables may differ in width, since the page draws as many cells as a row has; keep each row as
 * long as its heading row. Figure 106 is shared by asthma and COPD, so a change to it shows under
 * both. Some numbers must agree inside an entry. In pneumonia each sign gives one point: age 70
 * and 32 breaths a minute make 2, and the treatment admits from 2 points. In tuberculosis the
 * phases of 2 and 4 months add up to the 6 months of the title, and sputum is checked at month 2,
 * when the first phase ends.
 */
export const lungs: Article[] = [
  {
    slug: 'hen-phe-quan',
    title: 'Hen phế quản ở người lớn',
    english: 'Asthma in adults',
    terms: ['hen phế quản', 'hen suyễn', 'asthma', 'budesonid'],
    summary: 'Mọi người bệnh hen cần corticoid hít; không điều trị bằng thuốc cắt cơn đơn độc.',
    diagnosis: [
      'Khò khè, khó thở, ho thay đổi theo thời gian; FEV<sub>1</sub> tăng trên 12 % và 200 mL sau thuốc giãn phế quản.',
    ],
    table: {
      title: 'Mức độ cơn hen cấp',
      rows: [
        ['Dấu hiệu', 'Vừa', 'Nặng'],
        ['Nói', 'Từng câu', 'Từng từ'],
        ['Nhịp thở', '≤ 30', '> 30'],
        ['SpO<sub>2</sub>', '90–95 %', '< 90 %'],
      ],
    },
    treatment: [
      ['Budesonid-formoterol khi cần, tăng lên dùng hằng ngày khi chưa kiểm soát.', '1A'],
      ['Cơn cấp: salbutamol hít lặp lại mỗi 20 phút và prednisolon 40 mg uống.', '1A'],
    ],
    followUp: ['Xem lại kỹ thuật hít ở mỗi lần khám.'],
    related: ['copd', 'viem-phoi'],
    graphics: ['106'],
    references: [5],
  },
  {
    slug: 'copd',
    title: 'Bệnh phổi tắc nghẽn mạn tính',
    english: 'Chronic obstructive pulmonary disease',
    terms: ['bệnh phổi tắc nghẽn mạn tính', 'copd', 'khí phế thũng'],
    summary: 'Ngừng hút thuốc là biện pháp duy nhất làm chậm rõ rệt giảm chức năng phổi.',
    diagnosis: [
      'FEV<sub>1</sub>/FVC dưới 0,7 sau thuốc giãn phế quản ở người có yếu tố phơi nhiễm.',
    ],
    table: {
      title: 'Mức tắc nghẽn',
      rows: [
        ['Mức', 'FEV<sub>1</sub> (% dự đoán)'],
        ['1', '≥ 80'],
        ['2', '50–79'],
        ['3', '30–49'],
        ['4', '< 30'],
      ],
    },
    treatment: [
      ['Phối hợp LABA và LAMA cho người còn khó thở hoặc có đợt cấp.', '1A'],
      ['Thêm corticoid hít khi bạch cầu ái toan từ 0,3 × 10<sup>9</sup>/L.', '2B'],
    ],
    followUp: ['Tiêm vắc xin cúm, phế cầu; tập phục hồi chức năng hô hấp.'],
    related: ['hen-phe-quan', 'viem-phoi'],
    graphics: ['106'],
    references: [5],
  },
  {
    slug: 'viem-phoi',
    title: 'Viêm phổi mắc phải ở cộng đồng',
    english: 'Community-acquired pneumonia',
    terms: ['viêm phổi', 'pneumonia', 'curb-65'],
    summary: 'Thang CURB-65 giúp chọn nơi điều trị; kháng sinh cần bắt đầu sớm.',
    diagnosis: [
      'Sốt, ho, ran nổ và thâm nhiễm mới trên X-quang; bạch cầu thường trên 12 × 10<sup>9</sup>/L.',
    ],
    table: {
      title: 'CURB-65: mỗi dấu hiệu một điểm',
      rows: [
        ['Dấu hiệu', 'Ngưỡng'],
        ['Lú lẫn', 'Mới xuất hiện'],
        ['Urê', '> 7 mmol/L'],
        ['Nhịp thở', '≥ 30 lần/phút'],
        ['Huyết áp', '< 90 hoặc ≤ 60 mmHg'],
        ['Tuổi', '≥ 65'],
      ],
    },
    treatment: [
      ['0–1 điểm: amoxicillin 1 g × 3 mỗi ngày, ngoại trú, ít nhất 5 ngày.', '1B'],
      ['Từ 2 điểm: nhập viện, beta-lactam tĩnh mạch phối hợp macrolid.', '1B'],
    ],
    followUp: ['Đánh giá lại sau 48–72 giờ; X-quang sau 6 tuần ở người hút thuốc.'],
    related: ['copd', 'lao-phoi'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'lao-phoi',
    title: 'Lao phổi',
    english: 'Pulmonary tuberculosis',
    terms: ['lao phổi', 'tuberculosis', 'bệnh lao'],
    summary: 'Ho trên 2 tuần cần xét nghiệm đờm tìm lao.',
    diagnosis: [
      'Xét nghiệm sinh học phân tử trên đờm cho kết quả trong ngày và phát hiện kháng rifampicin.',
    ],
    table: {
      title: 'Phác đồ 6 tháng',
      rows: [
        ['Giai đoạn', 'Thuốc', 'Thời gian'],
        ['Tấn công', 'R H Z E', '2 tháng'],
        ['Duy trì', 'R H E', '4 tháng'],
      ],
    },
    treatment: [
      ['Phác đồ chuẩn 6 tháng, uống có giám sát; thông báo cho chương trình chống lao.', '1A'],
    ],
    followUp: ['Đờm sau 2, 5 và 6 tháng; theo dõi men gan và thị lực.'],
    related: ['viem-phoi'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'cum-mua',
    title: 'Cúm mùa',
    english: 'Seasonal influenza',
    terms: ['cúm', 'influenza', 'oseltamivir'],
    summary: 'Đa số tự khỏi; người nguy cơ cao cần thuốc kháng vi rút sớm.',
    diagnosis: ['Sốt đột ngột, đau cơ, ho trong mùa dịch; test nhanh âm tính không loại trừ.'],
    table: {
      title: 'Ai cần oseltamivir',
      rows: [
        ['Nhóm', 'Bắt đầu'],
        ['Nhập viện', 'Ngay'],
        ['Thai phụ, trên 65 tuổi, bệnh mạn tính', 'Trong 48 giờ'],
        ['Người khoẻ mạnh', 'Không thường quy'],
      ],
    },
    treatment: [['Oseltamivir 75 mg × 2 trong 5 ngày cho người nguy cơ cao.', '1B']],
    followUp: ['Tái khám khi khó thở hoặc sốt trở lại.'],
    related: ['viem-phoi', 'sot-xuat-huyet'],
    graphics: [],
    references: [5],
  },
  {
    slug: 'sot-xuat-huyet',
    title: 'Sốt xuất huyết Dengue',
    english: 'Dengue',
    terms: ['sốt xuất huyết', 'dengue', 'sốt cao'],
    summary: 'Giai đoạn nguy hiểm là ngày 3–7, khi sốt giảm và huyết tương thoát mạch.',
    diagnosis: [
      'Sốt cao, đau đầu, đau cơ; NS1 dương tính trong 5 ngày đầu; tiểu cầu có thể dưới 100 × 10<sup>9</sup>/L.',
    ],
    table: {
      title: 'Dấu hiệu cảnh báo',
      rows: [
        ['Triệu chứng', 'Xét nghiệm'],
        ['Đau bụng, nôn nhiều', 'Hematocrit tăng nhanh'],
        ['Lừ đừ, vật vã', 'Tiểu cầu giảm nhanh'],
        ['Chảy máu niêm mạc', 'AST, ALT trên 400 U/L'],
      ],
    },
    treatment: [
      ['Uống nhiều nước, paracetamol; không dùng aspirin và ibuprofen.', '1B'],
      ['Dấu hiệu cảnh báo: nhập viện, truyền dịch tinh thể theo hematocrit.', '1B'],
    ],
    followUp: ['Công thức máu mỗi ngày từ ngày 3 đến khi hết sốt 48 giờ.'],
    related: ['cum-mua'],
    graphics: ['107'],
    references: [5],
  },
];
