/*
 * Fills one channel with 100,000 messages for trying out long lists, jumps and searches. Instead
 * of an array, addChannel gets a count and two functions that turn an index into a message and its
 * id. Author, time, ward and sentence all follow from the index by arithmetic, so the same index
 * yields the same talk.
 */
import { at, MINUTE } from '../clock.ts';
import { accounts } from '../doctors/accounts.ts';
import { MINH_TAM } from '../doctors/samples.ts';
import { addChannel } from './channels.ts';
import { samplePicture } from './files.ts';
import { newMessage } from './messages.ts';
import { accountIdOf } from './talk.ts';

const ID = 'toan-vien';
const COUNT = 100_000;
const PER_DAY = 100;
/**
 * 100,000 messages at 100 a day make 1,000 days, which timeOf counts back from today.
 */
const DAYS = COUNT / PER_DAY;

const WARDS = ['Nội tiết', 'Tim mạch', 'Hô hấp', 'Ngoại tổng quát', 'Nhi', 'Sản', 'Thận', 'ICU'];

/** What is said in a house every day; the number tells beds, rooms, hours and the like. */
const SENTENCES: ((ward: string, number: number) => string)[] = [
  (ward, number) =>
    `Khoa ${ward} còn ${(number % 7) + 1} giường trống, các khoa chuyển bệnh báo trước giúp em.`,
  (ward) => `Nhờ khoa ${ward} xem giúp kết quả xét nghiệm vừa trả ạ.`,
  () => 'Vâng ạ.',
  (_, number) =>
    `Thang máy số ${(number % 4) + 1} bảo trì đến ${(number % 5) + 10}h, mọi người đi thang bên cạnh nhé.`,
  () => 'Em cảm ơn!',
  (ward, number) =>
    `Hội chẩn khoa ${ward} lúc ${(number % 8) + 8}h30 tại phòng ${(number % 5) + 1}0${(number % 8) + 1}.`,
  () => 'Đã nhận.',
  (_, number) =>
    `Kho dược: ceftriaxone 1 g còn ${(number % 90) + 10} lọ, hàng về thứ ${(number % 5) + 2}.`,
  (ward) => `Ai đang trực ${ward} tối nay ạ? Có ca cần hỏi ý kiến.`,
  () => 'Em đây, em xuống ngay.',
  (_, number) =>
    `Bệnh nhân phòng ${(number % 6) + 1}1${number % 10} cần máu nhóm ${['O', 'A', 'B', 'AB'][number % 4]}, nhờ ngân hàng máu kiểm tra giúp.`,
  () => 'Có rồi, 15 phút nữa chuyển lên.',
  (ward, number) =>
    `Sinh hoạt khoa học tuần ${(number % 52) + 1}: khoa ${ward} trình bày ca lâm sàng. Mời cả nhà tham dự, bài giảng sẽ được gửi lại cho các bác sĩ bận trực.`,
  () => 'Phòng họp đã đổi sang tầng 5 nhé mọi người.',
  (_, number) => `Máy siêu âm số ${(number % 3) + 1} hoạt động lại bình thường.`,
  () => 'Hay quá 👏',
  (ward) => `Điều dưỡng khoa ${ward} nhặt được một thẻ nhân viên, ai mất liên hệ bàn hành chính.`,
];

/**
 * Must not be empty: authorOf takes a remainder by its length, and with no people every author
 * would be undefined.
 */
const people = accounts.filter(({ doctor }) => doctor.work === MINH_TAM).map(({ id }) => id);

/** Somebody says two or three things before the next one does. */
const authorOf = (index: number) => people[(Math.floor(index / 2.5) * 7919) % people.length];

/**
 * Index 250 is message 50 of day -998: 07:00 plus 400 minutes plus 5 × 9 seconds gives 13:40:45.
 * The extra seconds stay below a minute and the steps are eight, so times rise with the index. The
 * last index falls on day -1, which keeps the talk out of the future.
 */
const timeOf = (index: number) => {
  const morning = at(Math.floor(index / PER_DAY) - DAYS, '07:00');
  return new Date(morning.getTime() + (index % PER_DAY) * 8 * MINUTE + (index % 7) * 9000);
};

const idOf = (index: number) => `${ID}-${index}`;

const make = (index: number) => {
  // 31 shares no factor with the 17 sentences, so 17 messages in a row use each sentence once; the
  // second term shifts the order by one for the next 17.
  const sentence = SENTENCES[(index * 31 + Math.floor(index / 17)) % SENTENCES.length];
  const ward = WARDS[Math.floor(index / 3) % WARDS.length] ?? '';
  return newMessage({
    id: idOf(index),
    cid: `messaging:${ID}`,
    author: authorOf(index),
    created_at: timeOf(index),
    plain: sentence?.(ward, index),
    attachments: index % 50 === 7 ? [samplePicture()] : [],
  });
};

/** The whole house writes here, so that lists, jumps and searches have something to bite on. */
export const addLargeChannel = () => {
  const channel = addChannel({
    id: ID,
    created_by: accountIdOf('duc'),
    members: people,
    isSample: true,
    created_at: timeOf(0),
    data: { name: 'Toàn viện Minh Tâm' },
    made: { count: COUNT, make, idOf },
  });
  // Everybody has read up to the newest message, so the channel doesn't open with its whole talk
  // unread.
  const last = timeOf(COUNT - 1);
  channel.last_message_at = last;
  for (const member of channel.members.keys()) channel.markRead(member, last);
};
