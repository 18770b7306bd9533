import type { Voucher } from '../../src/api/records/vouchers.ts';
import { at, now } from '../clock.ts';
import { codes } from '../scanCodes/samples.ts';
import { campaigns, vouchers } from './vouchers.ts';

const YEAR = now().getFullYear();

/** From the first minute of a day to the last one of another, counted from today */
const days = (first: number, last?: number) => ({
  start_date: at(first, '00:00').getTime(),
  ...(last !== undefined && { end_date: at(last, '23:59').getTime() + 59_999 }),
});

const THEMES = [
  ['Tầm soát đái tháo đường', 'HbA1c, đường huyết đói và khám chuyên khoa Nội tiết'],
  ['Khám sức khỏe học đường', 'Giảm giá cho học sinh, sinh viên có thẻ'],
  ['Tiêm chủng mùa cúm', 'Vắc xin cúm bốn chủng cho cả gia đình'],
  ['Tầm soát tim mạch', 'Điện tim, siêu âm tim và tư vấn'],
  ['Chăm sóc mẹ và bé', 'Gói khám thai định kỳ ba tháng giữa'],
  ['Ngày thị giác thế giới', 'Đo khúc xạ và soi đáy mắt'],
] as const;

for (let month = 1; month <= 17; month++) {
  const [name, description] = THEMES[month % THEMES.length] ?? THEMES[0];
  const start = -30 * (19 - month);
  campaigns.add({
    orgId: 201,
    name: `${name} – đợt ${month}`,
    description,
    ...days(start, start + 25),
  });
}

const ended = campaigns.add({
  orgId: 201,
  name: 'Tri ân thầy thuốc',
  description: 'Giảm giá dịch vụ cho người nhà bác sĩ',
  ...days(-30, -1),
});
const coming = campaigns.add({
  orgId: 201,
  name: 'Chào năm mới',
  description: `Quà đầu năm ${YEAR + 1} cho người bệnh cũ`,
  ...days(1, 30),
});
const endless = campaigns.add({
  orgId: 201,
  name: 'Thành viên thân thiết',
  description: 'Dành cho người bệnh tái khám',
  ...days(-200),
});
campaigns.add({ orgId: 201, name: 'Khám tổng quát cuối tuần', ...days(-20, 40) });
const running = campaigns.add({
  orgId: 201,
  name: 'Tuần lễ sức khỏe Minh Tâm',
  description: 'Giảm trực tiếp vào hóa đơn khám và xét nghiệm',
  ...days(-3, 10),
});

const foreign = campaigns.add({
  orgId: 202,
  name: 'Bình An đồng hành',
  description: 'Ưu đãi khám nha khoa',
  ...days(-5, 20),
});
campaigns.add({ orgId: 202, name: 'Nụ cười học đường', ...days(-5, 60) });

type Group = Voucher['group'];

const amount = (voucher_value: number): Group => ({
  name: 'Giảm tiền khám',
  voucher_type: 1,
  voucher_value,
});
const percent: Group = { name: 'Giảm theo hóa đơn', voucher_type: 2, voucher_value: 10 };

const add = (code: string, { id }: { id: number }, group: Group, is_redeemed: 0 | 1 = 0) =>
  vouchers.add({ code, campaignId: id, group, is_redeemed });

add('MINHTAM50', running, amount(50_000));
add('MINHTAM51', running, amount(50_000));
add('THANTHIET10', endless, percent);
add('NAMMOI100', coming, amount(100_000));
add('TRIAN20', ended, amount(20_000), 1);
add('MINHTAM49', running, amount(50_000), 1);
add('BINHAN30', foreign, amount(30_000));

const cards: [name: string, title: string, text: string][] = [
  ['voucher', 'A voucher of 50,000đ', 'MINHTAM50'],
  ['voucher-quoted', 'Another one, between double quotes', '"MINHTAM51"'],
  ['voucher-percent', 'A voucher of 10 % that never ends', 'THANTHIET10'],
  ['voucher-early', 'A voucher from tomorrow on', 'NAMMOI100'],
  ['voucher-ended', 'A used voucher whose campaign has ended', 'TRIAN20'],
  ['voucher-used', 'A used voucher of a running campaign', 'MINHTAM49'],
  ['voucher-foreign', 'A voucher of another organisation', 'BINHAN30'],
];
for (const [name, title, text] of cards) codes[name] = { title, text };
