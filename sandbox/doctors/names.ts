import { HOUR } from '../clock.ts';
import { Limit } from '../Limit.ts';
import { organisations } from '../organisations/samples.ts';
import { mistake } from '../router.ts';
import { withoutAccents } from '../withoutAccents.ts';
import { allDoctors, type Doctor } from './accounts.ts';

const TITLES = /\b(bac si|bs|(bs)?ck\w*|dr|gs|pgs|prof|ths|ts)\b/g;

const wordsOf = (name: string) =>
  withoutAccents(name.normalize('NFKC'))
    .replace(TITLES, '')
    .match(/\p{L}+/gu) ?? [];

/** Names with the same key look the same: a mark is soon overlooked, and a title is no name. */
const nameKey = (name: string) => wordsOf(name).join('');

/** Screens cut names off at the end: "Lê Thị Lan Khoa Nội" is read as "Lê Thị Lan". */
const isCutTo = (name: string, other: string) => {
  const [words, others] = [wordsOf(name), wordsOf(other)];
  return words.length > others.length + 1 && others.every((word, index) => word === words[index]);
};

/** Words, with nothing around them: what stands in brackets or behind a comma is overlooked. */
const IS_NAME = /^[\p{L}\p{M}\d]+((\.[ -]?|[ '’-])[\p{L}\p{M}\d]+)*$/u;

/** Whether it has signs that nobody sees or heeds, or letters that look like others */
const isDeceptive = (name: string) =>
  !IS_NAME.test(name) ||
  /[\p{C}\p{Default_Ignorable_Code_Point}]/u.test(name) ||
  (/\p{Script=Latin}/u.test(name) && /[^\P{L}a-zæœ]/u.test(withoutAccents(name)));

const HOUSE = 'zeva|benhvien|quantrivien|admin';

/** In one word, or from the beginning of one on: there is many a "Perez Eva". */
const namesHouse = (word: string, index: number, words: string[]) =>
  word.match(HOUSE) || words.slice(index).join('').match(`^(${HOUSE})`);

/** As somebody whose notices and messages colleagues would take for a word of their hospital */
const isOfHouse = (name: string) =>
  wordsOf(name).some(namesHouse) ||
  // As whole words: there is many a "Thế Thông".
  /\b(phong ?kham|he ?thong)\b/.test(wordsOf(name).join(' ')) ||
  organisations.some((house) => nameKey(house.name) === nameKey(name));

/** By one doctor: all his chats tell of each. */
const renamings = new Limit(5, 24 * HOUR);

/** All that he has had: by them colleagues still know whoever has another one since. */
const namesOf = new Map(allDoctors.map((doctor) => [doctor, new Set([doctor.name])]));

/** Whether others would read it as somebody else's name */
export const isOtherName = (name: string, doctor: Doctor) => nameKey(name) !== nameKey(doctor.name);

/** Two may be called the same, but nobody takes a colleague's name afterwards, or that of a house. */
const isTaken = (name: string, doctor: Doctor) => {
  const key = nameKey(name);
  const others = [...namesOf].filter(([other]) => other !== doctor);
  const taken = others.flatMap(([, names]) => [...names]);
  return isOfHouse(name) || taken.some((other) => nameKey(other) === key || isCutTo(name, other));
};

/** Refuses a name by which a doctor could pass for somebody else. */
export const checkNewName = (name: string, doctor: Doctor) => {
  const isOther = isOtherName(name, doctor);
  if (isOther && isTaken(name, doctor))
    throw mistake(
      'name',
      'Tên này đã có người khác dùng trên hệ thống. Nếu đây đúng là tên của bạn, vui lòng liên hệ ZEVA.',
    );
  if (!nameKey(name) || isDeceptive(name)) throw mistake('name', 'Tên có ký tự dễ gây nhầm lẫn.');
  if (isOther && !renamings.admit(String(doctor.id)))
    throw mistake('name', 'Bạn đã đổi tên quá nhiều lần trong hôm nay.', 429);
  namesOf.get(doctor)?.add(name);
};
