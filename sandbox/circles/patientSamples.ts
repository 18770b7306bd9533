const FAMILY_NAMES = [
  'Nguyễn',
  'Trần',
  'Lê',
  'Phạm',
  'Huỳnh',
  'Phan',
  'Vũ',
  'Đặng',
  'Bùi',
  'Đỗ',
  'Hồ',
];
const MIDDLE_NAMES = ['Thị', 'Văn', 'Minh', 'Ngọc', 'Thanh', 'Hữu', 'Kim'];
const FIRST_NAMES = [
  ...['An', 'Bích', 'Chi', 'Dũng', 'Giang', 'Hạnh', 'Hòa', 'Khang', 'Lan', 'Long', 'Mai', 'Nam'],
  ...['Nga', 'Oanh', 'Phúc', 'Quang', 'Sơn', 'Tâm', 'Thảo', 'Tuấn', 'Uyên', 'Vân', 'Xuân'],
];

const pick = (names: string[], index: number) => names[index % names.length];

/** Other doctors' patients, of whom only the name is known here. The lengths have no common factor. */
export const patientsFromAfar = Array.from({ length: 3000 }, (_, index) => ({
  userId: 60_001 + index,
  name: [pick(FAMILY_NAMES, index), pick(MIDDLE_NAMES, index), pick(FIRST_NAMES, index)].join(' '),
}));
