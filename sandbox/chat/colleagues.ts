import { setTimeout as wait } from 'node:timers/promises';
import { accountById } from '../doctors/accounts.ts';
import { isColleague } from '../encryption/colleagues.ts';
import type { Channel } from './channels.ts';
import { decrypt, encrypt } from './keys.ts';
import { react, read, type, write } from './messageActs.ts';
import type { Message } from './messages.ts';
import { comeOrGo, hasLine } from './service.ts';

const STAY = 90_000;

/** Tests choose a free port and want nobody to speak out of turn. */
let areLively = process.env.PORT !== '0';

export const setLively = (isOn: boolean) => {
  areLively = isOn;
};

const staying = new Map<number, NodeJS.Timeout>();

/** He opens the app, and closes it some time after his last word. */
export const comeOnline = (account: number) => {
  const timer = staying.get(account);
  clearTimeout(timer);
  if (!timer) comeOrGo(account, 1);
  const leave = () => {
    staying.delete(account);
    comeOrGo(account, -1);
  };
  staying.set(account, setTimeout(leave, STAY).unref());
};

const ANSWERS: [about: RegExp, ...answers: string[]][] = [
  [
    /chào|hello|hi\b/i,
    'Chào bác sĩ! Có ca nào cần hỏi ý kiến không ạ?',
    'Chào anh chị, em nghe đây ạ.',
  ],
  [/cảm ơn|cám ơn|thank/i, 'Không có gì ạ 😊', 'Có gì cứ nhắn nhé!'],
  [
    /ca |bệnh nhân|bn\b/i,
    'Cho mình xin thêm kết quả xét nghiệm gần nhất nhé.',
    'Mình xem bệnh án rồi trả lời ngay.',
  ],
  [/họp|lịch|giờ|hẹn|\d+h/i, 'Giờ đó mình có mặt được.', 'Để mình xem lại lịch trực rồi báo nhé.'],
  [
    /\?/,
    'Câu này để mình kiểm tra lại rồi trả lời chính xác nhé.',
    'Theo mình là được, nhưng theo dõi sát giúp mình.',
  ],
  [/^$/, 'Mình nhận được rồi, để mình xem kỹ.'],
  [
    /./,
    'Mình đồng ý.',
    'Vâng, để mình lo việc này.',
    'Mình ghi nhận rồi nhé.',
    'Được, chiều nay mình báo lại.',
  ],
];

const answerTo = (text: string) => {
  const [, ...answers] = ANSWERS.find(([about]) => about.test(text)) ?? ANSWERS[0] ?? [];
  return answers[text.length % answers.length] ?? 'Vâng.';
};

const answer = async (channel: Channel, account: number, message: Message) => {
  const who = { id: account, host: '' };
  const { parent_id } = message;
  await wait(1200);
  comeOnline(account);
  read(channel, account);
  // Whoever reads it says so when he can't.
  const text = await decrypt(channel, account, message).catch(() => undefined);
  await wait(900);
  type(channel, account, 'typing.start', parent_id);
  const reply =
    text === undefined
      ? 'Tin nhắn này mình không giải mã được, gửi lại giúp mình nhé.'
      : answerTo(text);
  await wait(1500 + reply.length * 25);
  type(channel, account, 'typing.stop', parent_id);
  write(channel, { text: await encrypt(channel, account, reply), parent_id }, who);
};

/** Who is there to answer: nobody who is played by somebody at the moment. */
const companyOf = ({ members }: Channel, author?: number) =>
  [...members.keys()].filter(
    (member) => member !== author && isColleague(String(member)) && !hasLine(member),
  );

/** In a group everybody reads it, and one answers whoever names him or asks. */
export const hear = async (channel: Channel, message: Message) => {
  if (!areLively || channel.frozen) return;
  const company = companyOf(channel, message.author);
  const named = message.mentioned.find((member) => company.includes(member));
  const speaker = named ?? company[message.id.length % company.length];
  if (!speaker) return;
  try {
    await answer(channel, speaker, message);
    for (const member of company.slice(0, 6)) {
      await wait(700);
      if (member === speaker) continue;
      comeOnline(member);
      read(channel, member);
      if (member % 5 === 0) react(message.id, 'like', true, { id: member, host: '' });
    }
  } catch (failure) {
    const name = accountById(speaker)?.name;
    console.warn(`${name} can't answer in ${channel.id}:`, (failure as Error).message ?? failure);
  }
};
