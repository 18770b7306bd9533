/*
 * Makes complete doctors out of short rows, so that a believable career, address and phone number
 * needn't be written out for each one. `person` derives these from the row by plain arithmetic,
 * without chance, so the same row gives the same values at each start, except for the years of
 * experience, which grow with the calendar. Special cases are made by spreading its result and
 * overriding single fields. The three exported lists separate the demo doctors, the colleagues of
 * the main workplace and the doctors from elsewhere, whose order other code relies on.
 */
import type { Doctor } from './data.ts';
import { portrait, type Sex } from './portraits.ts';

/** What the table of doctors is made from; without an e-mail the doctor has no account. */
export type Person = Omit<Doctor, 'id' | 'code'> & { email?: string };

/**
 * The specialist course takes its school by the length of the name, the first degree by the year
 * of graduation. A name of 9 characters and the year 2012 give the second school (9 % 4 = 1) and
 * the first (2012 % 4 = 0). Adding a school changes the divisor and so moves many doctors to
 * another one.
 */
const SCHOOLS = [
  'Đại học Y Hà Nội',
  'Đại học Y Dược TP. Hồ Chí Minh',
  'Đại học Y Dược Huế',
  'Đại học Y Dược Cần Thơ',
];
/**
 * Chosen by the year of graduation: 2012 % 4 = 0 takes the first. The index stays below the length
 * of the list, so the `?? ''` where it is read only satisfies the type checker.
 */
const FORMER_WORK = [
  'Bệnh viện Đa khoa tỉnh Đồng Nai',
  'Bệnh viện Đa khoa khu vực Củ Chi',
  'Trung tâm Y tế thành phố Thủ Đức',
  'Bệnh viện Đa khoa tỉnh Khánh Hòa',
];
/**
 * Chosen by the length of the name, 9 % 5 = 4 being the last street. The house number comes from
 * the year: 2012 % 180 + 5 = 37.
 */
const STREETS = ['Lê Lợi', 'Trần Hưng Đạo', 'Nguyễn Trãi', 'Điện Biên Phủ', 'Hai Bà Trưng'];

/**
 * The first column becomes the local part of the e-mail address and the seed of the portrait.
 * Accounts are looked up by that address, so it must be unique across all lists here. The last
 * column is a full year, from which the whole career is counted.
 */
type Row = [
  user: string,
  name: string,
  sex: Sex,
  majors: string,
  chuc_vu: string,
  graduation: number,
];

/** A doctor with a course of life that fits his speciality and year of graduation. */
const person = (work: string, [user, name, sex, majors, chuc_vu, graduation]: Row): Person => {
  // The career hangs on the year of graduation. For 2012 the first degree runs from 2006 to 2012,
  // the specialist course from 2014 to 2016, the former post from 2012 to 2019 and the present one
  // from 2019 with no end. The phone number mixes year and name length: 2012 * 7919 + 9 * 104729 =
  // 16875589, and adding 10000000 gives 26875589 after the `09`. The remainder stays below
  // 90000000, so the sum keeps eight digits and the number ten.
  const former = graduation + 7;
  return {
    email: `${user}@zeva.test`,
    name,
    avatar: portrait(sex, user),
    phone: `09${10_000_000 + ((graduation * 7919 + name.length * 104_729) % 90_000_000)}`,
    address: `${(graduation % 180) + 5} ${STREETS[name.length % STREETS.length]}, TP. Hồ Chí Minh`,
    majors,
    gioi_thieu: `${new Date().getFullYear() - graduation} năm kinh nghiệm trong lĩnh vực ${majors.toLowerCase()}.`,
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

/**
 * The organisation with the same name finds its staff by comparing `work` with this constant, so a
 * workplace typed slightly differently would drop a doctor from it.
 */
export const MAIN_WORK = 'Bệnh viện Đa khoa Minh Tâm';

/**
 * Only a label for the workplace: the organisation of that name picks its doctors by their
 * position in `otherDoctors`, not by this text. In the demo doctors below, overrides must stand
 * after the spread of `person`, since the later property wins. One `org_id` there is the text '68'
 * next to the number 4, so code that compares these ids has to cope with both types.
 */
const PARTNER_WORK = 'Ruxa Care';

/** Who signs in to see the app's different faces. */
export const demoDoctors: Person[] = [
  {
    ...person(MAIN_WORK, ['doctor', 'Nguyễn Minh Anh', 'nu', 'Nội tiết', 'Phó trưởng khoa', 2008]),
    phone: '0903123456',
    address: '12 Nguyễn Huệ, Quận 1, TP. Hồ Chí Minh',
    org_member: [
      { org_id: 202, is_default: 0 },
      { org_id: 201, is_default: 1 },
      { org_id: 203, is_default: 0 },
    ],
    conferences: [31, 32, 33],
  },
  {
    ...person(MAIN_WORK, ['conference', 'Trần Quốc Bảo', 'nam', 'Tim mạch', 'Bác sĩ', 2019]),
    avatar: null,
    phone: null,
    is_conf_newuser: true,
    conferences: [31],
  },
  {
    ...person(MAIN_WORK, ['hospital', 'Lê Thu Hà', 'nu', 'Nội tổng quát', 'Bác sĩ điều trị', 2012]),
    org_member: [
      { org_id: 4, is_default: 1 },
      { org_id: '68', is_default: 0 },
    ],
  },
  {
    ...person(PARTNER_WORK, ['partner', 'Phạm Gia Huy', 'nam', 'Da liễu', 'Bác sĩ tư vấn', 2014]),
    org_member: [
      { org_id: 204, is_default: 0 },
      { org_id: 121, is_default: 1 },
    ],
  },
  person('Phòng khám Nhi Hướng Dương', [
    'new',
    'Vũ Hoài Nam',
    'nam',
    'Nhi khoa',
    'Bác sĩ nội trú',
    2024,
  ]),
  person('Phòng khám Bình An', ['locked', 'Đinh Văn Khoa', 'nam', 'Nha khoa', 'Bác sĩ', 2010]),
];

/**
 * These 25 rows go through `person` unchanged, so each keeps its e-mail. With the five special
 * cases added below they make up the 30 colleagues, a number to keep in mind when adding a row.
 */
const mainColleagues: Row[] = [
  ['lan.pham', 'Phạm Thị Ngọc Lan', 'nu', 'Nội tiết', 'Trưởng khoa', 1996],
  ['duc.tran', 'Trần Anh Đức', 'nam', 'Tim mạch', 'Trưởng khoa', 1994],
  ['thao.le', 'Lê Phương Thảo', 'nu', 'Thần kinh', 'Bác sĩ điều trị', 2011],
  ['hung.vo', 'Võ Mạnh Hùng', 'nam', 'Ngoại tổng quát', 'Phó trưởng khoa', 2003],
  ['mai.nguyen', 'Nguyễn Thị Tuyết Mai', 'nu', 'Thận – Tiết niệu', 'Bác sĩ điều trị', 2009],
  ['khanh.do', 'Đỗ Gia Khánh', 'nam', 'Chẩn đoán hình ảnh', 'Trưởng khoa', 2000],
  ['quynh.bui', 'Bùi Như Quỳnh', 'nu', 'Hô hấp', 'Bác sĩ điều trị', 2013],
  ['tuan.hoang', 'Hoàng Anh Tuấn', 'nam', 'Ung bướu', 'Phó trưởng khoa', 2004],
  ['yen.dang', 'Đặng Hải Yến', 'nu', 'Sản phụ khoa', 'Bác sĩ điều trị', 2012],
  ['long.phan', 'Phan Thành Long', 'nam', 'Chấn thương chỉnh hình', 'Bác sĩ điều trị', 2010],
  ['ngoc.truong', 'Trương Bích Ngọc', 'nu', 'Dinh dưỡng', 'Bác sĩ tư vấn', 2015],
  ['vinh.ly', 'Lý Quang Vinh', 'nam', 'Tiêu hóa – Gan mật', 'Bác sĩ điều trị', 2007],
  ['huong.ngo', 'Ngô Thu Hương', 'nu', 'Da liễu', 'Bác sĩ điều trị', 2014],
  ['son.duong', 'Dương Ngọc Sơn', 'nam', 'Hồi sức cấp cứu', 'Trưởng khoa', 1998],
  ['trang.vu', 'Vũ Thùy Trang', 'nu', 'Nhi khoa', 'Bác sĩ điều trị', 2016],
  ['phuc.huynh', 'Huỳnh Thiên Phúc', 'nam', 'Tai Mũi Họng', 'Bác sĩ điều trị', 2012],
  ['linh.cao', 'Cao Mỹ Linh', 'nu', 'Mắt', 'Bác sĩ điều trị', 2017],
  ['dat.mai', 'Mai Tiến Đạt', 'nam', 'Huyết học', 'Bác sĩ điều trị', 2013],
  ['ha.ta', 'Tạ Ngân Hà', 'nu', 'Cơ xương khớp', 'Phó trưởng khoa', 2002],
  ['kiet.lam', 'Lâm Tuấn Kiệt', 'nam', 'Phẫu thuật thần kinh', 'Bác sĩ điều trị', 2008],
  ['nhung.ho', 'Hồ Hồng Nhung', 'nu', 'Truyền nhiễm', 'Bác sĩ điều trị', 2015],
  ['binh.chau', 'Châu Thanh Bình', 'nam', 'Giải phẫu bệnh', 'Trưởng khoa', 1997],
  ['thu.quach', 'Quách Minh Thư', 'nu', 'Tâm thần', 'Bác sĩ điều trị', 2018],
  ['thang.dinh', 'Đinh Quyết Thắng', 'nam', 'Phục hồi chức năng', 'Bác sĩ điều trị', 2011],
  ['uyen.luong', 'Lương Tú Uyên', 'nu', 'Lão khoa', 'Bác sĩ điều trị', 2010],
];

/** Doctors outside the main workspace: partners, speakers, colleagues of other workspaces. */
const others: Row[] = [
  ['chi.thai', 'Thái Linh Chi', 'nu', 'Da liễu', 'Giám đốc chuyên môn', 1999],
  ['nghia.to', 'Tô Trọng Nghĩa', 'nam', 'Tim mạch', 'Giáo sư, Chủ tịch hội đồng', 1985],
  ['van.kieu', 'Kiều Khánh Vân', 'nu', 'Nội tiết', 'Phó giáo sư', 1991],
  ['cuong.doan', 'Đoàn Chí Cường', 'nam', 'Nội tổng quát', 'Bác sĩ tư vấn', 2009],
  ['diem.trinh', 'Trịnh Kiều Diễm', 'nu', 'Sản phụ khoa', 'Bác sĩ tư vấn', 2013],
  ['hai.nghiem', 'Nghiêm Xuân Hải', 'nam', 'Ung bướu', 'Phó giám đốc', 1993],
  ['giang.la', 'La Hương Giang', 'nu', 'Thần kinh', 'Tiến sĩ, Trưởng bộ môn', 1995],
  ['tri.mac', 'Mạc Minh Trí', 'nam', 'Hồi sức cấp cứu', 'Bác sĩ điều trị', 2006],
  ['tam.quan', 'Quan Thanh Tâm', 'nu', 'Nhi khoa', 'Trưởng khoa', 2001],
  ['khoi.vuong', 'Vương Đăng Khôi', 'nam', 'Ngoại lồng ngực', 'Phó giáo sư', 1992],
  ['hoa.chu', 'Chu Thị Thanh Hoa', 'nu', 'Dinh dưỡng', 'Bác sĩ tư vấn', 2012],
  ['nhan.luu', 'Lưu Trọng Nhân', 'nam', 'Chẩn đoán hình ảnh', 'Bác sĩ điều trị', 2010],
  ['my.kim', 'Kim Hoàng My', 'nu', 'Da liễu', 'Bác sĩ tư vấn', 2016],
  ['an.ton', 'Tôn Thất An', 'nam', 'Tiêu hóa – Gan mật', 'Trưởng khoa', 1998],
  ['suong.ha', 'Hà Ngọc Sương', 'nu', 'Hô hấp', 'Bác sĩ điều trị', 2011],
  ['phong.vien', 'Viên Hải Phong', 'nam', 'Cơ xương khớp', 'Bác sĩ điều trị', 2007],
  ['thuy.dam', 'Đàm Thanh Thủy', 'nu', 'Thận – Tiết niệu', 'Trưởng khoa', 2000],
  ['bach.khuc', 'Khúc Gia Bách', 'nam', 'Huyết học', 'Bác sĩ điều trị', 2014],
  ['nga.bach', 'Bạch Tố Nga', 'nu', 'Mắt', 'Bác sĩ tư vấn', 2008],
  ['quan.phung', 'Phùng Minh Quân', 'nam', 'Tai Mũi Họng', 'Bác sĩ tư vấn', 2015],
  ['hanh.ong', 'Ông Mỹ Hạnh', 'nu', 'Lão khoa', 'Bác sĩ điều trị', 2005],
  ['loc.thach', 'Thạch Phước Lộc', 'nam', 'Phục hồi chức năng', 'Trưởng khoa', 2003],
  ['dung.nong', 'Nông Thùy Dung', 'nu', 'Tâm thần', 'Bác sĩ tư vấn', 2017],
  ['oanh.vi', 'Vi Kiều Oanh', 'nu', 'Truyền nhiễm', 'Trưởng khoa', 1999],
];

/**
 * `person` gives everybody an e-mail, and its absence is what marks a doctor without an account,
 * so it is taken off afterwards. The portrait, made earlier from the same user name, stays.
 */
const withoutAccount = ({ email: _, ...rest }: Person): Person => rest;

/** 33 people share the main workspace: these 30 and three of the demo doctors. */
export const mainWorkspaceColleagues: Person[] = [
  ...mainColleagues.map((row) => person(MAIN_WORK, row)),
  withoutAccount(
    person(MAIN_WORK, ['tho.cu', 'Cù Xuân Thọ', 'nam', 'Y học cổ truyền', 'Bác sĩ cố vấn', 1982]),
  ),
  {
    ...person(MAIN_WORK, ['vy.au', 'Âu Tường Vy', 'nu', 'Nội tiết', 'Bác sĩ nội trú', 2023]),
    avatar: null,
  },
  {
    ...person(MAIN_WORK, ['kien.giap', 'Giáp Trung Kiên', 'nam', 'Tim mạch', 'Bác sĩ', 2016]),
    avatarHasAddress: true,
  },
  {
    ...person(MAIN_WORK, ['nhi.khuu', 'Khưu Yến Nhi', 'nu', 'Xét nghiệm', 'Bác sĩ', 2021]),
    gioi_thieu: null,
    exps: [],
    edus: [],
  },
  person(MAIN_WORK, ['truc.lai', 'Lại Thanh Trúc', 'nu', 'Gây mê hồi sức', 'Bác sĩ', 2014]),
];

/**
 * Workplaces alternate by position: even indexes go to the partner, odd ones to the hospital,
 * twelve each. Inserting a row swaps the workplace of all rows after it. The last two entries lack
 * a job title, and the very last a speciality too; organisations.ts reverses the list to show them
 * first, so they must stay at the end. Their rows pass empty text because `Row` demands it, and
 * the overrides turn it into null. Without a speciality the introduction and the courses would be
 * sentences with a gap, hence they are emptied as well.
 */
export const otherDoctors: Person[] = [
  ...others.map((row, index) => person(index % 2 ? 'Bệnh viện Sông Hàn' : PARTNER_WORK, row)),
  {
    ...person(PARTNER_WORK, ['kha.tieu', 'Tiêu Nhật Kha', 'nam', 'Ngoại tổng quát', '', 2012]),
    chuc_vu: null,
  },
  {
    ...person(PARTNER_WORK, ['tung.ninh', 'Ninh Thanh Tùng', 'nam', '', '', 2018]),
    majors: null,
    chuc_vu: null,
    gioi_thieu: null,
    exps: [],
    edus: [],
  },
];
