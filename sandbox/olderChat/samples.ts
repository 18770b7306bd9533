/*
 * Fills the older chat with sample conversations as soon as it is imported, writing groups, direct
 * talks and read marks straight into the conversation store; it exports nothing. A conversation is
 * made first, then talk adds its lines with authors and times, and haveRead derives its marks from
 * the index reached by then, so this order has to stay. A conversation may get several talks, the
 * earliest first. At the end some colleagues are marked online through the service, without a
 * socket.
 */
import { joinedMembers } from '../circles/circles.ts';
import { FIRST_CIRCLE, MOVED_CIRCLE } from '../circles/samples.ts';
import { MINUTE } from '../clock.ts';
import { accountOf, type Doctor, isDoctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { chartOf, chestXray, paperPhotoOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addGroup, addMessage, type Conversation, directConversation } from './conversations.ts';
import { comeOnline } from './service.ts';

const { anh, bao, lan, duc, thao, khanh, trang, vy, nhi, linh, son, quynh, kien } = doctors;

/** The talk before that is of the time when authors had "BS" before their ids. */
const NEW_AUTHORS = new Date('2023-11-20');

/**
 * The third entry takes what addMessage accepts as its fourth argument, here the papers in sent. A
 * when given there has no effect, since talk sets its own.
 */
type Line = [author: Doctor, body: string | null, sent?: Parameters<typeof addMessage>[3]];

const idOf = (doctor: Doctor) => accountOf(doctor).id;

/** One talk: the lines follow each other by some minutes. */
const talk = (conversation: Conversation, start: string, lines: Line[]) => {
  const since = new Date(start).getTime();
  for (const [index, [author, body, more]] of lines.entries()) {
    const when = new Date(since + (index * 4 + (index % 3)) * MINUTE);
    // The limit is midnight UTC, which is 07:00 at +07:00. Lines between bao and duc from 16
    // November get the prefix and those from 4 December do not, so one conversation can hold the
    // same author in both forms, and whoever compares authors has to cope with both.
    const id = when < NEW_AUTHORS ? `BS${idOf(author)}` : String(idOf(author));
    // The computed time stands after the spread so that it wins. A line without a third entry
    // spreads undefined, which adds nothing.
    addMessage(conversation, id, body, { ...more, when });
  }
};

const haveRead = (conversation: Conversation, but = 0, ...members: Doctor[]) => {
  for (const member of members)
    conversation.read.set(idOf(member), conversation.nextIndex - 1 - but);
};

/**
 * chartOf gives back a function, so nothing is drawn until content is called. The same holds for
 * paperPhotoOf and chestXray below.
 */
const ecg = {
  filename: 'dien-tam-do.png',
  content: chartOf('Điện tâm đồ – V1 đến V6', [4.1, 5.2, 3.8, 7.4, 6.9, 5.1]),
};
const echo = {
  filename: 'Siêu âm tim 12-2023.pdf',
  content: pdfOf('# Siêu âm tim', 'EF 48 %. Giảm động thành trước. Hở van hai lá nhẹ.'),
};
const labs = {
  filename: 'xet-nghiem.jpg',
  content: paperPhotoOf('Xét nghiệm máu', 'Troponin T 38 ng/L', 'Kali 3,4 mmol/L', 'eGFR 62'),
};
const xray = { filename: 'x-quang.png', content: chestXray };

const groupOfCircle = (name: string, id: number) => {
  // The members are whoever has joined the circle, so a change there shows up here too. These are
  // user ids already and go in without idOf; those that isDoctor does not accept are left out.
  const members = joinedMembers(id).map(({ userId }) => userId);
  return addGroup(name, members.filter(isDoctor), id);
};

const circle = groupOfCircle('Nội tiết thực hành', FIRST_CIRCLE);
talk(circle, '2023-11-13T12:10+07:00', [
  [thao, 'Bệnh nhân của em dùng semaglutide bị buồn nôn nhiều, mọi người xử trí sao ạ?'],
  [lan, 'Giảm về 0,25 mg thêm bốn tuần rồi tăng lại từ từ.'],
  [anh, 'Em dặn bệnh nhân ăn chậm, chia nhỏ bữa, tránh đồ chiên.'],
  [thao, 'Dạ, em cảm ơn cả nhà.'],
  [khanh, 'Tuyến giáp hôm nay có hai ca TIRADS 4, em để lịch chọc hút thứ Tư.'],
  [lan, 'Nhớ hỏi thuốc chống đông trước khi chọc nhé.'],
  [khanh, 'Dạ, một bác đang dùng apixaban, em đã hẹn ngưng 24 giờ.'],
  [duc, 'Bác ấy nguy cơ thấp, ngưng 24 giờ là được.'],
  [quynh, 'Khoa em gửi một ca hạ natri 122, nhờ nội tiết xem giúp.'],
  [anh, 'Em qua ngay. Bác có dùng lợi tiểu không chị?'],
  [quynh, 'Có indapamide hai tuần nay.'],
  [anh, 'Vậy ngưng thuốc, bù chậm, không quá 8 mmol/L trong 24 giờ.'],
]);
// A later talk has to be added after an earlier one: the service takes the first message for
// createdAt and the last for updatedAt, without comparing times. One body here is HTML while the
// others are plain text, so a reader of body meets both.
talk(circle, '2023-12-11T08:05+07:00', [
  [lan, 'Chào cả nhà, tuần này mình bàn ca cường giáp ở bệnh nhân 62 tuổi có rung nhĩ nhé.'],
  [duc, 'Tần số thất bao nhiêu vậy chị?'],
  [lan, '118 lần/phút, đang dùng bisoprolol 2,5 mg.'],
  [anh, 'Em gửi kết quả xét nghiệm của bác ấy.', { sent: [labs] }],
  [thao, 'Nhớ bù kali trước khi tăng liều lợi tiểu.'],
  [
    lan,
    '<p><b>Khuyến cáo</b> để mọi người tham khảo: <a href="https://example.org/cuong-giap">Cường giáp và rung nhĩ</a></p>',
  ],
  [anh, 'Cảm ơn chị Lan ạ!'],
]);
haveRead(circle, 0, anh);

const young = addGroup('Bác sĩ trẻ Minh Tâm', [bao, anh, trang, vy, nhi, linh].map(idOf));
talk(young, '2023-12-28T19:30+07:00', [
  [trang, 'Tối mai ai trực cấp cứu vậy?'],
  [bao, 'Mình với Vy.'],
  [vy, 'Em mang bánh nhé 😄'],
  [linh, 'Có ca nào hay nhớ chụp lại để thứ Năm trình bệnh án.'],
  [nhi, 'Phòng xét nghiệm đổi số nội bộ thành 2314 rồi nha mọi người.'],
]);
haveRead(young, 2, bao);
haveRead(young, 0, anh);

const smallGroups: [name: string, start: string, line: Line][] = [
  ['Hội nghị Tim mạch 2023', '2023-10-14T09:00+07:00', [duc, 'Slide đã gửi qua email cả nhà.']],
  ['Trực Tết Giáp Thìn', '2024-01-10T16:20+07:00', [son, 'Lịch trực Tết dán ở phòng giao ban.']],
  ['Ca lâm sàng thứ Năm', '2023-11-30T11:45+07:00', [khanh, 'Tuần này đọc phim phổi nhé.']],
  ['Nghiên cứu tăng huyết áp', '2023-09-05T14:10+07:00', [kien, 'Đã đủ 120 bệnh nhân.']],
  ['Đi bộ vì trái tim', '2023-08-20T06:30+07:00', [quynh, 'Hẹn 5 giờ 30 ở cổng công viên.']],
];
for (const [name, start, line] of smallGroups) {
  // The first entry of a line is its author, so each group has two members, bao and whoever writes
  // its single line. Three of the five starts lie before the change of author ids and get the
  // prefix.
  const group = addGroup(name, [bao, line[0]].map(idOf));
  talk(group, start, [line]);
  haveRead(group, 0, bao);
}

/** A case from its first day on, long enough to be read page by page */
const direct = directConversation(idOf(bao), idOf(duc));
talk(direct, '2023-11-16T07:40+07:00', [
  [duc, 'Bảo ơi, giường 12 đêm qua thế nào?'],
  [bao, 'Dạ bác ấy còn đau ngực nhẹ lúc 2 giờ, em cho nitroglycerin thì đỡ.'],
  [duc, 'Điện tâm đồ có thay đổi không?'],
  [bao, 'ST chênh xuống 1 mm ở V4–V6 ạ.'],
  [duc, 'Troponin lần hai?'],
  [bao, 'Chưa có ạ, 8 giờ lấy máu.'],
  [duc, 'Ok, có kết quả báo anh liền nhé.'],
  [bao, 'Dạ.'],
  [bao, '38 ng/L, lần đầu là 21.'],
  [duc, 'Vậy là tăng động học. Cho đi chụp mạch vành hôm nay.'],
  [bao, 'Dạ em liên hệ phòng can thiệp.'],
  [duc, 'Nhớ hỏi tiền sử dị ứng thuốc cản quang.'],
  [bao, 'Bác không dị ứng, eGFR 62 ạ.'],
]);
talk(direct, '2023-12-04T08:10+07:00', [
  [duc, 'Bác giường 12 hôm nay tái khám đúng không?'],
  [bao, 'Dạ 9 giờ ạ. Sau đặt stent bác khỏe hơn nhiều.'],
  [duc, 'Kiểm tra lại siêu âm tim giúp anh.'],
  [bao, 'Đây là điện tâm đồ, xét nghiệm và phim phổi ạ.', { sent: [ecg, labs, xray, echo] }],
  [duc, 'EF 48 %, tốt hơn lần trước.'],
  [duc, 'Kali < 3,5 thì bù thêm, > 5 thì ngưng spironolactone.'],
  [bao, 'Dạ kali 3,4, em cho uống bổ sung.'],
  [duc, '<p>Em đọc thêm phần <b>kháng tiểu cầu kép</b> ở đây: https://example.org/dapt</p>'],
  [bao, 'Em cảm ơn anh.'],
  [duc, 'Bác có hút thuốc lại không?'],
  [bao, 'Dạ bác bỏ được ba tuần rồi.'],
  [duc, 'Tuyệt vời. Khen bác giúp anh.'],
]);
talk(direct, '2024-01-12T16:45+07:00', [
  [duc, 'Từ 15/01 mình chuyển sang Chat 2.0 rồi đó.'],
  [bao, 'Dạ em cài rồi ạ.'],
  [duc, 'Ca thứ Hai em trình bệnh án nhé.'],
]);
// The three talks make 28 lines with indexes 0 to 27, so the mark is 26 and the last line, by duc,
// stays unread for bao.
haveRead(direct, 1, bao);

const moved = groupOfCircle('Tim mạch phía Nam', MOVED_CIRCLE);
talk(moved, '2024-01-14T20:30+07:00', [
  [thao, 'Từ ngày mai nhóm mình trao đổi bên Chat 2.0 nhé cả nhà.'],
  [quynh, 'Ok em.'],
]);
haveRead(moved, 0, anh);

const others: [Doctor, string, string][] = [
  [lan, '2023-12-20T10:15+07:00', 'Em nhớ nộp chứng chỉ CME trước ngày 25.'],
  [thao, '2023-12-18T13:05+07:00', 'Bệnh nhân đột quỵ hôm qua đã cử động được tay.'],
  [khanh, '2023-12-01T09:50+07:00', 'Phim của em có kết quả rồi nhé.'],
  [son, '2023-11-22T22:10+07:00', 'Hồi sức còn hai giường trống.'],
  [quynh, '2023-11-02T15:30+07:00', 'Cảm ơn em đã hội chẩn giúp chị.'],
];
for (const [other, start, text] of others) {
  const conversation = directConversation(idOf(bao), idOf(other));
  talk(conversation, start, [[other, text]]);
  haveRead(conversation, 0, bao);
}

const chief = directConversation(idOf(anh), idOf(lan));
talk(chief, '2024-01-08T08:00+07:00', [
  [lan, 'Chị chuyển em ca đái tháo đường thai kỳ nhé.'],
  [anh, 'Dạ em nhận ạ.'],
]);
haveRead(chief, 0, anh);

// comeOnline just notes the account id: getUser then reports these three as online though no
// client of theirs is connected, while deliver still goes by real sockets.
for (const colleague of [duc, lan, thao]) comeOnline(idOf(colleague));
