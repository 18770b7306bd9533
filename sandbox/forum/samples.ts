/*
 * Fills the forum with sample files, posts and comments while it is being imported; nothing is
 * exported. Files are stored first because the posts hold their addresses, then `write` adds a
 * post and hands back the record that `answer` needs for its comments. Ages are given in hours
 * before now, and authors and voters are mostly picked by their place among a circle's doctors.
 * The members must have joined before this module runs, as their lists are read while it loads.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { CircleTopicMedia } from '../../src/api/records/forum.ts';
import { circles, joinedMembers, roles } from '../circles/circles.ts';
import { FIRST_CIRCLE, OPEN_CIRCLE } from '../circles/samples.ts';
import { ago } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { chartOf, chestXray, paperPhotoOf } from '../papers/drawings.ts';
import { addFile, type Content } from '../storage.ts';
import { comments } from './comments.ts';
import { type PostRecord, posts, tagCalled } from './posts.ts';
import { introductions, openQuestions, subjects, unusedTags } from './questionSamples.ts';

const { anh, lan, duc, mai, thao } = doctors;
const idOf = (doctor: Doctor) => accountOf(doctor).id;
const demo = idOf(anh);

/**
 * Goes straight to `addFile`, not through `storeMedia`, so these files have no sender and
 * `removeMedia` leaves them in place. That matters because `result` and the first curve each hang
 * on two posts.
 */
const file = (name: string, content: Content): CircleTopicMedia => ({
  file_url: `storage/${addFile(`circle-qa/${name}`, content)}`,
  title: '',
  type: name.endsWith('.webm') ? 2 : 1,
});

const curve = (number: number, ...values: number[]) =>
  file(`curve-${number}.png`, chartOf(`Đường huyết, ngày ${number}`, values));

const curves = [
  curve(1, 7.2, 9.8, 11.4, 8.1, 6.9, 7.4),
  curve(2, 6.8, 10.2, 12.1, 9.4, 7.7, 6.2),
  curve(3, 7.9, 8.8, 10.9, 11.6, 8.2, 7.1),
  curve(4, 6.1, 9.1, 9.9, 8.7, 7.3, 5.8),
  curve(5, 5.9, 8.4, 10.3, 8.9, 6.6, 6.4),
  curve(6, 6.3, 8.1, 9.2, 8.0, 6.8, 6.1),
  curve(7, 6.0, 7.9, 8.8, 7.6, 6.5, 5.9),
];
const result = file(
  'hormones.png',
  paperPhotoOf('Nội tiết tố', 'Cortisol 8 giờ: 312 nmol/L', 'ACTH: 18 pg/mL', 'Renin: 4,1 µIU/mL'),
);
const xray = file('lungs.png', chestXray);
/**
 * Handed over as a function, so the disk is read when that function is called. The path starts
 * from this module's folder, wherever the process was started.
 */
const echo = file('echo.webm', () => readFile(join(import.meta.dirname, '../papers/echo.webm')));

/**
 * Keeps the order of `joinedMembers`. Authors and voters are picked by place in this list, so
 * another order gives the samples to other doctors.
 */
const doctorsIn = (circleId: number) =>
  joinedMembers(circleId)
    .filter(({ role }) => role !== roles.patient)
    .map(({ userId }) => userId);

/**
 * `hours` and `votes` are not stored as such: `write` turns them into `createdAt` and `voters`.
 */
type Sample = Pick<PostRecord, 'circle_id' | 'userId' | 'title'> &
  Partial<PostRecord> & { hours: number; votes?: number };

/**
 * The defaults stand before `...post`, so whatever a sample names replaces them. An odd number of
 * votes begins with the circle's second doctor, an even one with the first: 3 gives slice(1, 4)
 * and 8 gives slice(0, 8). A circle with fewer doctors than votes simply yields fewer voters.
 */
const write = ({ hours, votes = 0, ...post }: Sample) =>
  posts.add({
    description: null,
    is_incognito: 1,
    media: [],
    tags: [],
    createdAt: ago(hours),
    voters: new Set(doctorsIn(post.circle_id).slice(votes % 2, votes + (votes % 2))),
    savedBy: new Set(),
    ...post,
  });

/**
 * The length of the text decides on 0 to 3 votes, beginning with the second doctor: 27 characters
 * give 27 % 4 = 3, thus slice(1, 4).
 */
const answer = (post: PostRecord, userId: number, content: string, hours: number, parent_id = 0) =>
  comments.add({
    circle_topic_id: post.id,
    parent_id,
    userId,
    content,
    media: [],
    createdAt: ago(hours),
    voters: new Set(doctorsIn(post.circle_id).slice(1, 1 + (content.length % 4))),
  });

for (const title of unusedTags) tagCalled(FIRST_CIRCLE, title);
const tag = (title: string) => tagCalled(FIRST_CIRCLE, title).id;
const inFirst = { circle_id: FIRST_CIRCLE };

/** Colleagues take turns, so that each has posts with and without his name. */
const colleagues = doctorsIn(FIRST_CIRCLE);
/**
 * Wraps round, so larger numbers will do: among 10 colleagues, 23 picks the one at index 3. With
 * no colleagues the remainder is NaN, the lookup finds nothing and `demo` steps in.
 */
const turn = (index: number) => colleagues[index % colleagues.length] ?? demo;

/**
 * Counts on across the subjects instead of starting anew in each, so that authors, votes and ages
 * keep varying.
 */
let asked = 0;
for (const [subject, { questions, answers }] of Object.entries(subjects))
  for (const [title, description = null] of questions) {
    asked += 1;
    // Later questions are older: the first is 77 hours old, the second 94.
    const hours = 60 + asked * 17;
    const post = write({
      ...inFirst,
      title,
      description,
      hours,
      votes: (asked * 5) % 13,
      userId: turn(asked * 3),
      is_incognito: asked % 3 ? 1 : 2,
      tags: [tag(subject)],
    });
    // At most three answers, and none when `asked` divides by 4. Question 3 is 111 hours old and
    // its answers 109, 106 and 103, so they follow the question and one another.
    for (const [place, content] of answers.slice(0, asked % 4).entries())
      answer(post, turn(asked + place + 1), content, hours - 2 - place * 3);
  }

const guidance = `<h3>Tóm tắt khuyến cáo</h3><p>Mọi u thượng thận phát hiện tình cờ cần được đánh giá <b>hai câu hỏi</b>: có ác tính không, và có tiết nội tiết tố không.</p>
<ul><li>Chụp CT không cản quang; đậm độ ≤ 10 HU thì lành tính.</li><li>Nghiệm pháp ức chế dexamethasone 1 mg cho mọi bệnh nhân.</li><li>Metanephrine khi đậm độ &gt; 10 HU.</li><li>Aldosterone/renin khi có tăng huyết áp hoặc hạ kali.</li></ul>
<p>Khối dưới 4 cm, đồng nhất và không tiết thì không cần theo dõi hình ảnh thêm. Khối trên 4 cm hoặc không đồng nhất nên được hội chẩn đa chuyên khoa trong vòng hai tuần.</p><p>Toàn văn: <a href="https://www.ese-hormones.org/">ese-hormones.org</a></p>`;

write({
  ...inFirst,
  userId: demo,
  hours: 52,
  votes: 3,
  savedBy: new Set([demo]),
  title: 'Bảy ngày đo đường huyết liên tục',
  description: 'Sau khi đổi giờ tiêm insulin nền.\nMọi người thấy còn chỗ nào cần chỉnh?',
  media: curves,
  tags: [tag('Đái tháo đường típ 2')],
});
write({
  ...inFirst,
  userId: idOf(thao),
  hours: 46,
  votes: 8,
  savedBy: new Set([demo]),
  title: 'Siêu âm tim ở bệnh nhân to đầu chi',
  description: 'Thất trái dày, chức năng còn tốt.',
  media: [echo],
  tags: [tag('Tuyến yên')],
});
write({
  ...inFirst,
  userId: idOf(duc),
  hours: 40,
  votes: 1,
  is_incognito: 2,
  title: 'Kết quả này có đủ loại trừ Cushing?',
  media: [result],
  tags: [tag('Tuyến thượng thận')],
});
write({
  ...inFirst,
  userId: demo,
  hours: 34,
  is_incognito: 2,
  title: 'Tôi đã bỏ sót một ca suy thượng thận',
  description: 'Bệnh nhân đã ổn. Làm sao để khoa mình không lặp lại?',
  media: [xray, result, curves[0] ?? xray],
  tags: [tag('Tuyến thượng thận')],
});
/**
 * Kept because the remarks and the long exchange below are attached to it. Both must stay younger
 * than its 30 hours.
 */
const guide = write({
  ...inFirst,
  userId: idOf(lan),
  hours: 30,
  votes: 17,
  title: 'Khuyến cáo mới về tầm soát u tuyến thượng thận',
  description: guidance,
  tags: [tag('Tuyến thượng thận')],
});
const newest = write({
  ...inFirst,
  userId: idOf(mai),
  hours: 2,
  votes: 4,
  is_incognito: 2,
  title: 'Chỉnh liều insulin nền ở bệnh nhân suy thận giai đoạn 4?',
  description: 'eGFR 22, đang dùng 24 đơn vị. Hai lần hạ đường huyết trong tuần.',
  tags: [tag('Đái tháo đường típ 2')],
});
answer(newest, idOf(lan), 'Giảm 25 % liều và đo đường huyết lúc 3 giờ sáng trong ba ngày.', 1.5);

const remarks = [
  'Cảm ơn chị, rất gọn.',
  'Khoa tôi áp dụng từ tháng trước, giảm được nhiều phim chụp lại.',
  'Khối 3,8 cm nhưng bờ không đều thì sao?',
  'Ngưỡng cortisol sau dexamethasone vẫn là 50 nmol/L chứ ạ?',
  'Nên in ra dán ở phòng khám.',
  'Bệnh viện tuyến tỉnh chưa làm được metanephrine.',
  'Có thể gửi mẫu lên tuyến trên, kết quả sau năm ngày.',
  'Tôi xin phép dùng cho buổi giảng tuần tới.',
  'Đậm độ 12 HU, 15 mm: có cần chụp lại?',
  'Chụp lại sau một năm là đủ.',
  'Ai có kinh nghiệm với người đang uống thuốc tránh thai?',
  'Ngưng thuốc sáu tuần trước khi thử cortisol.',
  'Rất hữu ích cho bác sĩ trẻ.',
];
// Thirteen remarks, from 28 down to 16 hours old.
for (const [index, remark] of remarks.entries()) answer(guide, turn(index + 4), remark, 28 - index);

/** Two doctors who answer each other down to the deepest level */
const steps = [
  'Có áp dụng cho người trên 80 tuổi không?',
  'Có, nhưng cân nhắc lợi ích.',
  'Ca của tôi 84 tuổi, khối 25 mm.',
  'Có triệu chứng gì không?',
  'Chỉ tăng huyết áp.',
  'Đang dùng mấy thuốc?',
  'Ba thuốc, vẫn 160/90.',
  'Vậy nên thử aldosterone/renin.',
  'Kali 3,3.',
  'Càng nên thử.',
  'Kết quả dương tính.',
  'Điều trị nội khoa trước nhé.',
  'Spironolactone 25 mg?',
  'Đúng, thử kali sau một tuần.',
  'Huyết áp đã về 135/80, cảm ơn chị!',
];
/**
 * The same 0 that `answer` takes by default, so the first step replies to no other comment.
 */
let parent = 0;
// Each step becomes the parent of the next, which makes one chain of fifteen instead of fifteen
// siblings. The steps at even places are by `duc`, the others by `lan`, from 14 hours ago to 7.
for (const [index, step] of steps.entries())
  parent = answer(guide, idOf(index % 2 ? lan : duc), step, 14 - index * 0.5, parent).id;

for (const [index, [title, description = null]] of openQuestions.entries()) {
  const authors = doctorsIn(OPEN_CIRCLE);
  const userId = authors[index % authors.length] ?? demo;
  // Here the first question is the newest: 5 hours, then 36, then 67.
  const hours = 5 + index * 31;
  write({ circle_id: OPEN_CIRCLE, userId, title, description, hours, votes: (index * 3) % 7 });
}

/** A circle of one has nobody to talk to. */
const others = circles.rows.slice(2).filter(({ id }) => joinedMembers(id).length > 1);
// The circle's creator writes them, and the first introduction alone carries the description. The
// id spreads the circles over time: 53 would give 90 + 3 * 9 = 117 hours, and 317 for the second
// introduction.
for (const { id: circle_id, name, created_by: userId, description = null } of others)
  for (const [index, title] of introductions.entries())
    write({
      circle_id,
      userId,
      hours: 90 + (circle_id % 50) * 9 + index * 200,
      title: `${title}: ${name}`,
      description: index ? null : description,
    });
