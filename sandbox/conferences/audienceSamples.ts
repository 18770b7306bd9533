/*
 * Puts together the people in the video room of one conference: speakers, an interpreter who comes
 * and goes, and up to 45 listeners. Importing the module is enough, since `setCast` runs as it
 * loads.
 */
import { accountOf, allDoctors, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { actor } from '../videoRooms/actor.ts';
import { type Actor, setCast } from '../videoRooms/cast.ts';

const { anh, bao, ha, huy, nam, khoa, van, lan, giang, duc, linh } = doctors;

const speakers: Actor[] = [
  actor(accountOf(van), { clip: 'person-1', says: [[5, 'Chào mừng quý đồng nghiệp.']] }),
  actor(accountOf(giang), { clip: 'person-2' }),
  actor(accountOf(lan), { role: 'panelist', clip: 'person-3' }),
  actor(accountOf(duc), { role: 'panelist' }),
];

/** She takes a break now and then. */
const interpreter = [0, 900, 1800].map((comesAfter) =>
  actor(accountOf(linh), { role: 'e-v', comesAfter, staysFor: 780 }),
);

/**
 * Left out of the listeners below, so that no speaker or interpreter also sits in the hall as a
 * guest.
 */
const busy: Doctor[] = [anh, bao, ha, huy, nam, khoa, van, lan, giang, duc, linh];

/**
 * Keyed by a listener's place in the list, counted from 0.
 */
const words = new Map([
  [2, 'Xin cho biết liều khởi đầu ở người suy thận?'],
  [5, 'Âm thanh rất rõ, cảm ơn ban tổ chức.'],
  [9, 'Slide có được gửi lại sau phiên họp không ạ?'],
]);

const listeners = allDoctors
  .filter((doctor) => doctor.email && !busy.includes(doctor))
  .slice(0, 45)
  .map((doctor, index) => {
    // Listener 5 speaks at 10 + 5 * 4 = 30; listeners 1 and 7 raise their hands after 9 and 15.
    const text = words.get(index);
    return actor(accountOf(doctor), {
      role: 'guest',
      ...(index % 6 === 1 && { raisesHandAfter: 8 + index }),
      ...(text && { says: [[10 + index * 4, text]] }),
    });
  });

/** The plenary session: a full hall */
setCast('conference-8601', [...speakers, ...interpreter, ...listeners]);
