import { now } from '../clock.ts';
import { portrait, type Sex } from '../papers/portraits.ts';
import { withoutAccents } from '../withoutAccents.ts';
import type { Doctor } from './accounts.ts';

const SCHOOLS = [
  'Đại học Y Hà Nội',
  'Đại học Y Dược TP. Hồ Chí Minh',
  'Đại học Y Dược Huế',
  'Đại học Y Dược Cần Thơ',
];
const FORMER_WORK = [
  'Bệnh viện Đa khoa tỉnh Đồng Nai',
  'Bệnh viện Đa khoa khu vực Củ Chi',
  'Trung tâm Y tế thành phố Thủ Đức',
  'Bệnh viện Đa khoa tỉnh Khánh Hòa',
];
const STREETS = ['Lê Lợi', 'Trần Hưng Đạo', 'Nguyễn Trãi', 'Điện Biên Phủ', 'Hai Bà Trưng'];

type Row = [
  id: number,
  name: string,
  sex: Sex,
  majors: string,
  chuc_vu: string,
  graduation: number,
  user?: string,
];

/** Phạm Thị Ngọc Lan signs in as lan.pham. */
const userOf = (name: string) => {
  const words = withoutAccents(name).split(' ');
  return `${words.at(-1)}.${words[0]}`;
};

/** Doctors of one house, each with a course of life that fits his speciality and graduation. */
const doctorsAt =
  (work: string) =>
  (...[id, name, sex, majors, chuc_vu, graduation, user = userOf(name)]: Row): Doctor => {
    const former = graduation + 7;
    return {
      id,
      code: `ZV${String(id).padStart(4, '0')}`,
      email: `${user}@zeva.test`,
      name,
      avatar: portrait(sex, user),
      phone: `09${10_000_000 + ((graduation * 7919 + name.length * 104_729) % 90_000_000)}`,
      address: `${(graduation % 180) + 5} ${STREETS[name.length % STREETS.length]}, TP. Hồ Chí Minh`,
      majors,
      gioi_thieu: `${now().getFullYear() - graduation} năm kinh nghiệm trong lĩnh vực ${majors.toLowerCase()}.`,
      work,
      chuc_vu,
      exps: [
        { noi_cong_tac: work, chuc_vu, start_year: former, end_year: null },
        {
          noi_cong_tac: FORMER_WORK[graduation % FORMER_WORK.length] ?? '',
          chuc_vu: 'Bác sĩ điều trị',
          start_year: graduation,
          end_year: former,
        },
      ],
      edus: [
        {
          noi_tu_nghiep: SCHOOLS[name.length % SCHOOLS.length] ?? '',
          chuyen_nganh: `Chuyên khoa I ${majors}`,
          start_year: graduation + 2,
          end_year: graduation + 4,
        },
        {
          noi_tu_nghiep: SCHOOLS[graduation % SCHOOLS.length] ?? '',
          chuyen_nganh: 'Bác sĩ đa khoa',
          start_year: graduation - 6,
          end_year: graduation,
        },
      ],
      org_member: [],
      is_conf_newuser: false,
      conferences: [],
    };
  };

/** Whoever works here belongs to the main workspace. */
export const MINH_TAM = 'Bệnh viện Đa khoa Minh Tâm';
export const RUXA_CARE = 'Ruxa Care';
export const SONG_HAN = 'Bệnh viện Sông Hàn';

const minhTam = doctorsAt(MINH_TAM);
const ruxaCare = doctorsAt(RUXA_CARE);
const songHan = doctorsAt(SONG_HAN);
const huongDuong = doctorsAt('Phòng khám Nhi Hướng Dương');
const binhAn = doctorsAt('Phòng khám Bình An');

/** Everybody by first name. A new doctor is one line with the next free number. */
export const doctors = {
  // Who signs in to see the app's different faces.
  anh: {
    ...minhTam(501, 'Nguyễn Minh Anh', 'nu', 'Nội tiết', 'Phó trưởng khoa', 2008, 'doctor'),
    phone: '0903123456',
    address: '12 Nguyễn Huệ, Quận 1, TP. Hồ Chí Minh',
    org_member: [
      { org_id: 202, is_default: 0 },
      { org_id: 201, is_default: 1 },
      { org_id: 203, is_default: 0 },
    ],
    conferences: [31, 32, 33],
  },
  bao: {
    ...minhTam(502, 'Trần Quốc Bảo', 'nam', 'Tim mạch', 'Bác sĩ', 2019, 'conference'),
    avatar: null,
    phone: null,
    is_conf_newuser: true,
    conferences: [31],
  },
  ha: {
    ...minhTam(503, 'Lê Thu Hà', 'nu', 'Nội tổng quát', 'Bác sĩ điều trị', 2012, 'hospital'),
    org_member: [
      { org_id: 4, is_default: 1 },
      { org_id: '68', is_default: 0 },
    ],
  },
  huy: {
    ...ruxaCare(504, 'Phạm Gia Huy', 'nam', 'Da liễu', 'Bác sĩ tư vấn', 2014, 'partner'),
    org_member: [
      { org_id: 204, is_default: 0 },
      { org_id: 121, is_default: 1 },
    ],
  },
  nam: huongDuong(505, 'Vũ Hoài Nam', 'nam', 'Nhi khoa', 'Bác sĩ nội trú', 2024, 'new'),
  khoa: binhAn(506, 'Đinh Văn Khoa', 'nam', 'Nha khoa', 'Bác sĩ', 2010, 'locked'),

  lan: minhTam(507, 'Phạm Thị Ngọc Lan', 'nu', 'Nội tiết', 'Trưởng khoa', 1996),
  duc: minhTam(508, 'Trần Anh Đức', 'nam', 'Tim mạch', 'Trưởng khoa', 1994),
  thao: minhTam(509, 'Lê Phương Thảo', 'nu', 'Thần kinh', 'Bác sĩ điều trị', 2011),
  hung: minhTam(510, 'Võ Mạnh Hùng', 'nam', 'Ngoại tổng quát', 'Phó trưởng khoa', 2003),
  mai: minhTam(511, 'Nguyễn Thị Tuyết Mai', 'nu', 'Thận – Tiết niệu', 'Bác sĩ điều trị', 2009),
  khanh: minhTam(512, 'Đỗ Gia Khánh', 'nam', 'Chẩn đoán hình ảnh', 'Trưởng khoa', 2000),
  quynh: minhTam(513, 'Bùi Như Quỳnh', 'nu', 'Hô hấp', 'Bác sĩ điều trị', 2013),
  tuan: minhTam(514, 'Hoàng Anh Tuấn', 'nam', 'Ung bướu', 'Phó trưởng khoa', 2004),
  yen: minhTam(515, 'Đặng Hải Yến', 'nu', 'Sản phụ khoa', 'Bác sĩ điều trị', 2012),
  long: minhTam(516, 'Phan Thành Long', 'nam', 'Chấn thương chỉnh hình', 'Bác sĩ điều trị', 2010),
  ngoc: minhTam(517, 'Trương Bích Ngọc', 'nu', 'Dinh dưỡng', 'Bác sĩ tư vấn', 2015),
  vinh: minhTam(518, 'Lý Quang Vinh', 'nam', 'Tiêu hóa – Gan mật', 'Bác sĩ điều trị', 2007),
  huong: minhTam(519, 'Ngô Thu Hương', 'nu', 'Da liễu', 'Bác sĩ điều trị', 2014),
  son: minhTam(520, 'Dương Ngọc Sơn', 'nam', 'Hồi sức cấp cứu', 'Trưởng khoa', 1998),
  trang: minhTam(521, 'Vũ Thùy Trang', 'nu', 'Nhi khoa', 'Bác sĩ điều trị', 2016),
  phuc: minhTam(522, 'Huỳnh Thiên Phúc', 'nam', 'Tai Mũi Họng', 'Bác sĩ điều trị', 2012),
  linh: minhTam(523, 'Cao Mỹ Linh', 'nu', 'Mắt', 'Bác sĩ điều trị', 2017),
  dat: minhTam(524, 'Mai Tiến Đạt', 'nam', 'Huyết học', 'Bác sĩ điều trị', 2013),
  nganHa: minhTam(525, 'Tạ Ngân Hà', 'nu', 'Cơ xương khớp', 'Phó trưởng khoa', 2002),
  kiet: minhTam(526, 'Lâm Tuấn Kiệt', 'nam', 'Phẫu thuật thần kinh', 'Bác sĩ điều trị', 2008),
  nhung: minhTam(527, 'Hồ Hồng Nhung', 'nu', 'Truyền nhiễm', 'Bác sĩ điều trị', 2015),
  binh: minhTam(528, 'Châu Thanh Bình', 'nam', 'Giải phẫu bệnh', 'Trưởng khoa', 1997),
  thu: minhTam(529, 'Quách Minh Thư', 'nu', 'Tâm thần', 'Bác sĩ điều trị', 2018),
  thang: minhTam(530, 'Đinh Quyết Thắng', 'nam', 'Phục hồi chức năng', 'Bác sĩ điều trị', 2011),
  uyen: minhTam(531, 'Lương Tú Uyên', 'nu', 'Lão khoa', 'Bác sĩ điều trị', 2010),
  // He has no account.
  tho: {
    ...minhTam(532, 'Cù Xuân Thọ', 'nam', 'Y học cổ truyền', 'Bác sĩ cố vấn', 1982),
    email: null,
  },
  vy: {
    ...minhTam(533, 'Âu Tường Vy', 'nu', 'Nội tiết', 'Bác sĩ nội trú', 2023),
    avatar: null,
  },
  kien: {
    ...minhTam(534, 'Giáp Trung Kiên', 'nam', 'Tim mạch', 'Bác sĩ', 2016),
    avatarHasAddress: true,
  },
  nhi: {
    ...minhTam(535, 'Khưu Yến Nhi', 'nu', 'Xét nghiệm', 'Bác sĩ', 2021),
    gioi_thieu: null,
    exps: [],
    edus: [],
  },
  truc: minhTam(536, 'Lại Thanh Trúc', 'nu', 'Gây mê hồi sức', 'Bác sĩ', 2014),

  // Invitations take addresses that end with two or three letters only.
  chi: {
    ...ruxaCare(537, 'Thái Linh Chi', 'nu', 'Da liễu', 'Giám đốc chuyên môn', 1999),
    email: 'linhchi@ruxacare.vn',
  },
  nghia: songHan(538, 'Tô Trọng Nghĩa', 'nam', 'Tim mạch', 'Giáo sư, Chủ tịch hội đồng', 1985),
  van: ruxaCare(539, 'Kiều Khánh Vân', 'nu', 'Nội tiết', 'Phó giáo sư', 1991),
  cuong: songHan(540, 'Đoàn Chí Cường', 'nam', 'Nội tổng quát', 'Bác sĩ tư vấn', 2009),
  diem: ruxaCare(541, 'Trịnh Kiều Diễm', 'nu', 'Sản phụ khoa', 'Bác sĩ tư vấn', 2013),
  hai: songHan(542, 'Nghiêm Xuân Hải', 'nam', 'Ung bướu', 'Phó giám đốc', 1993),
  giang: ruxaCare(543, 'La Hương Giang', 'nu', 'Thần kinh', 'Tiến sĩ, Trưởng bộ môn', 1995),
  tri: songHan(544, 'Mạc Minh Trí', 'nam', 'Hồi sức cấp cứu', 'Bác sĩ điều trị', 2006),
  tam: ruxaCare(545, 'Quan Thanh Tâm', 'nu', 'Nhi khoa', 'Trưởng khoa', 2001),
  khoi: songHan(546, 'Vương Đăng Khôi', 'nam', 'Ngoại lồng ngực', 'Phó giáo sư', 1992),
  hoa: ruxaCare(547, 'Chu Thị Thanh Hoa', 'nu', 'Dinh dưỡng', 'Bác sĩ tư vấn', 2012),
  nhan: songHan(548, 'Lưu Trọng Nhân', 'nam', 'Chẩn đoán hình ảnh', 'Bác sĩ điều trị', 2010),
  my: ruxaCare(549, 'Kim Hoàng My', 'nu', 'Da liễu', 'Bác sĩ tư vấn', 2016),
  an: songHan(550, 'Tôn Thất An', 'nam', 'Tiêu hóa – Gan mật', 'Trưởng khoa', 1998),
  suong: ruxaCare(551, 'Hà Ngọc Sương', 'nu', 'Hô hấp', 'Bác sĩ điều trị', 2011),
  phong: songHan(552, 'Viên Hải Phong', 'nam', 'Cơ xương khớp', 'Bác sĩ điều trị', 2007),
  thuy: ruxaCare(553, 'Đàm Thanh Thủy', 'nu', 'Thận – Tiết niệu', 'Trưởng khoa', 2000),
  bach: songHan(554, 'Khúc Gia Bách', 'nam', 'Huyết học', 'Bác sĩ điều trị', 2014),
  nga: ruxaCare(555, 'Bạch Tố Nga', 'nu', 'Mắt', 'Bác sĩ tư vấn', 2008),
  quan: songHan(556, 'Phùng Minh Quân', 'nam', 'Tai Mũi Họng', 'Bác sĩ tư vấn', 2015),
  hanh: ruxaCare(557, 'Ông Mỹ Hạnh', 'nu', 'Lão khoa', 'Bác sĩ điều trị', 2005),
  loc: songHan(558, 'Thạch Phước Lộc', 'nam', 'Phục hồi chức năng', 'Trưởng khoa', 2003),
  dung: ruxaCare(559, 'Nông Thùy Dung', 'nu', 'Tâm thần', 'Bác sĩ tư vấn', 2017),
  oanh: songHan(560, 'Vi Kiều Oanh', 'nu', 'Truyền nhiễm', 'Trưởng khoa', 1999),
  kha: {
    ...ruxaCare(561, 'Tiêu Nhật Kha', 'nam', 'Ngoại tổng quát', '', 2012),
    chuc_vu: null,
  },
  tung: {
    ...ruxaCare(562, 'Ninh Thanh Tùng', 'nam', '', '', 2018),
    majors: null,
    chuc_vu: null,
    gioi_thieu: null,
    exps: [],
    edus: [],
  },
} satisfies Record<string, Doctor>;
