import { at } from '../clock.ts';
import { type Line, talk, type Writer } from './talk.ts';
import { editItem } from './topics.ts';

const DAYS = 60;

const readings = [8.9, 9.4, 8.2, 7.8, 10.1, 8.6, 7.4];
const remarks = ['', ' Tối qua tôi đi bộ 30 phút.', ' Tôi hơi mệt.', '', ' Tôi quên đo buổi tối.'];
const answers = [
  'Tốt lắm, cô giữ chế độ ăn như tuần này nhé.',
  'Hơi cao một chút. Tối nay cô bớt nửa bát cơm.',
  'Cô nhớ đo thêm sau ăn hai giờ.',
  'Ổn rồi cô. Mai cô đo lại cùng giờ nhé.',
];

type Writers = Record<'patient' | 'husband' | 'doctor' | 'colleague', Writer>;

/** A thread of many weeks: each morning a value, each noon an answer. */
export const addDiary = (planId: number, { patient, husband, doctor, colleague }: Writers) => {
  const comments = Array.from({ length: DAYS }, (_, index): Line[] => {
    const day = index - DAYS - 1;
    const value = (readings[(index * 3) % readings.length] ?? 8) - index / 60;
    const text = `Ngày ${index + 1}: lúc đói ${value.toFixed(1).replace('.', ',')} mmol/L.`;
    return [
      [
        at(day, '06:50'),
        index % 9 === 4 ? husband : patient,
        text + remarks[index % remarks.length],
      ],
      [
        at(day, '12:10'),
        index % 7 === 3 ? colleague : doctor,
        answers[index % answers.length] ?? '',
      ],
    ];
  }).flat();
  const topic = talk(planId, 'Nhật ký đường huyết', [
    [at(-DAYS - 2, '16:30'), doctor, 'Mỗi sáng cô ghi đường huyết lúc đói vào đây giúp tôi.'],
    ...comments,
  ]);
  const last = topic.comments.at(-1);
  if (last) editItem(last, `${last.content} Thứ Hai tuần tới cô đến lấy máu.`, at(-2, '13:00'));
};
