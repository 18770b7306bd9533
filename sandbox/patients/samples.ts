import type { SurveyAnswer } from '../../src/api/records/patients.ts';
import { at, day } from '../clock.ts';
import { patientPortrait, type Sex } from '../papers/portraits.ts';
import { workspaces } from '../workspaces/samples.ts';
import type { PersonRecord } from './persons.ts';

const FIRST_ID = 20_001;
const ACCOUNT_OFFSET = -17_000;
const STREETS = ['Lê Lợi', 'Trần Hưng Đạo', 'Nguyễn Trãi', 'Điện Biên Phủ', 'Hai Bà Trưng'];
const { main, binhAn } = workspaces;

type Profile = Partial<PersonRecord> & { id: number; name: string; age?: number };

const bornYearsAgo = (years: number, id: number) => {
  const date = at(-(id % 300) - 10);
  date.setFullYear(date.getFullYear() - years);
  return day(date);
};

/** A patient of the main workspace without the patients' app. */
const profile = ({ age, ...given }: Profile): PersonRecord => ({
  user_id: null,
  clinicIds: [main.id],
  createdAt: at(-12 * (given.id - FIRST_ID) - 3),
  birthday: age ? bornYearsAgo(age, given.id) : undefined,
  ...given,
});

/** A patient who has the app: he can be called and written to. */
const patient = (id: number, name: string, sex: Sex, age: number, hasPicture = true) => {
  const user_id = id + ACCOUNT_OFFSET;
  const place = id - FIRST_ID;
  return profile({
    id,
    user_id,
    name,
    age,
    avatar: hasPicture ? patientPortrait(sex, String(user_id)) : null,
    gender: sex === 'nam' ? 1 : 2,
    identify_card: `0790${String(user_id * 31_337).padStart(8, '0')}`,
    phone: `09${String((user_id * 7_919_137) % 100_000_000).padStart(8, '0')}`,
    address: `${((place * 17) % 190) + 3} ${STREETS[place % STREETS.length]}, TP. Hồ Chí Minh`,
    clinicIds: place % 4 === 0 ? [main.id, binhAn.id] : [main.id],
  });
};

const hoa = patient(20001, 'Nguyễn Thị Hoa', 'nu', 58);
const minh = patient(20002, 'Trần Văn Minh', 'nam', 64);

/** Patients and their families, by first name. A new one is one line with the next free number. */
export const people = {
  hoa,
  minh,
  lan: patient(20003, 'Lê Thị Lan', 'nu', 47),
  nam: patient(20004, 'Võ Thành Nam', 'nam', 39),
  thao: patient(20005, 'Đặng Thu Thảo', 'nu', 31),
  viet: patient(20006, 'Bùi Quốc Việt', 'nam', 72, false),
  lien: patient(20007, 'Phan Thị Bích Liên', 'nu', 55),
  danh: patient(20008, 'Huỳnh Công Danh', 'nam', 43),
  phuong: patient(20009, 'Ngô Kim Phượng', 'nu', 36, false),
  tu: patient(20010, 'Dương Văn Tư', 'nam', 81),
  dung: patient(20011, 'Lý Mỹ Dung', 'nu', 28),
  nguyen: patient(20012, 'Hồ Sĩ Nguyên', 'nam', 60, false),
  tuyen: patient(20013, 'Đỗ Thị Thanh Tuyền', 'nu', 58),
  thanh: patient(20014, 'Trương Công Thành', 'nam', 64),
  cuc: patient(20015, 'Mai Thị Cúc', 'nu', 47, false),
  loc: patient(20016, 'Nguyễn Hữu Lộc', 'nam', 39),
  nguyet: patient(20017, 'Cao Thị Ánh Nguyệt', 'nu', 31),
  thinh: patient(20018, 'Phạm Đức Thịnh', 'nam', 72, false),
  hanh: patient(20019, 'Vũ Thị Hạnh', 'nu', 55),
  chiDung: patient(20020, 'Lâm Chí Dũng', 'nam', 43),
  man: patient(20021, 'Tạ Thị Mận', 'nu', 36, false),
  hieu: patient(20022, 'Đinh Trọng Hiếu', 'nam', 81),
  anh: patient(20023, 'Châu Ngọc Ánh', 'nu', 28),
  quy: patient(20024, 'Trịnh Văn Quý', 'nam', 60, false),

  /** Without account, age, gender and address */
  tai: profile({ id: 20025, name: 'Võ Văn Tài', phone: '0918273645' }),
  /** Neither man nor woman, and of no known age */
  ngan: profile({ id: 20026, name: 'Kiều Ngân', phone: '0987123456', gender: 3 }),
  bay: profile({ id: 20027, name: 'Nguyễn Văn Bảy', phone: '0913456780', gender: 1, age: 77 }),
  sau: profile({ id: 20028, name: 'Lưu Thị Sáu', phone: '0935112233', gender: 2, age: 69 }),
  hoasHusband: profile({
    id: 20029,
    name: 'Phạm Văn Hùng',
    phone: '0908111222',
    gender: 1,
    age: 61,
    parent_type: 'Chồng',
    user_id: hoa.user_id,
    clinicIds: [],
  }),
  hoasGrandson: profile({
    id: 20030,
    name: 'Phạm Gia Bảo',
    gender: 1,
    age: 6,
    parent_type: 'Cháu',
    user_id: hoa.user_id,
    clinicIds: [],
  }),
  minhsWife: profile({
    id: 20031,
    name: 'Lê Thị Thu',
    gender: 2,
    age: 62,
    parent_type: 'Vợ',
    user_id: minh.user_id,
    clinicIds: [],
  }),
} satisfies Record<string, PersonRecord>;

const survey = [
  ['Ông/bà có tiền sử dị ứng thuốc không?', 'Dị ứng penicillin'],
  ['Trong gia đình có ai mắc đái tháo đường không?', 'Mẹ và chị gái'],
  ['Ông/bà có hút thuốc lá không?', 'Không'],
  ['Một tuần ông/bà vận động bao nhiêu ngày?', '3 ngày, đi bộ 30 phút'],
  ['Ông/bà đã từng phẫu thuật chưa?', 'Mổ ruột thừa năm 1995'],
  ['Ông/bà ngủ trung bình mấy giờ mỗi đêm?', 'Khoảng 6 giờ'],
].map(([content = '', answer = '']): SurveyAnswer => ({ question: { content }, answer }));

/** What a partner has put into the code that he gave his patient */
export const partnerCode = { person_id: minh.id, zid: 'ZV79001234', ref_code: 'GD-260815' };

/** What patients have told before their first visit, by account */
export const answers = new Map([[hoa.user_id, survey]]);
