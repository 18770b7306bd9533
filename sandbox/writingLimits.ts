import { day, HOUR, MINUTE, now } from './clock.ts';
import type { Account } from './doctors/accounts.ts';
import { Limit } from './Limit.ts';
import { type Call, refusal } from './router.ts';

// Whatever one doctor writes, the phones of his colleagues have to load.

/** In signs: lists show it whole, and hide others behind it. */
export const LONGEST_NAME = 500;

/** In signs: what he writes in thousands of comments */
const MOST_IN_RECORD = 1_000_000;

/**
 * Comments, diaries, earlier versions and keys come whole to all who open their record. So one doctor
 * adds only so much to it: `own` is what would come of him.
 */
export const isTooMuch = (own: unknown[]) => JSON.stringify(own).length > MOST_IN_RECORD;

export const checkOwnPart = (own: unknown[]) => {
  if (isTooMuch(own)) throw refusal(422, { message: 'Bạn đã viết quá nhiều ở đây.' });
};

/** Of one doctor, in a day and one list: more than anybody enters by hand */
const entries = new Limit(200, 24 * HOUR);

/**
 * Of some lists the app loads all pages at once: thousands of short entries, which fit into one
 * request, would hold up whoever opens them. In others they would bury what is known of a patient.
 */
export const countEntry = ({ id }: Account, list: string) => {
  if (!entries.admit(`${id} ${list}`))
    throw refusal(429, { message: 'Bạn đã thêm quá nhiều trong hôm nay.' });
};

const MOST_PATIENTS = 200;

/** Those of whom he has written something, by day and doctor */
const treated = new Map<string, Set<number>>();

/**
 * Each doctor of a hospital may treat all its patients. A script would give all of them the same advice, or
 * discharge them, within seconds.
 */
export const countPatient = ({ account, request }: Call, patient: number) => {
  if (request.method === 'GET') return;
  const key = `${day(now())} ${account.id}`;
  const patients = treated.get(key) ?? new Set();
  if (patients.size >= MOST_PATIENTS && !patients.has(patient))
    throw refusal(429, { message: 'Bạn đã ghi cho quá nhiều bệnh nhân trong hôm nay.' });
  treated.set(key, patients.add(patient));
};

/** Of one doctor and record, or in his chats: more than anybody corrects by hand */
const changes = new Limit(10, MINUTE);

/**
 * Whoever answers or changes the same is asked whether he knows what has changed. By a script that corrects
 * it each second he would be asked on and on, and could neither send nor save anything.
 */
export const countChange = ({ id }: Pick<Account, 'id'>, record: string) => {
  if (!changes.admit(`${id} ${record}`))
    throw refusal(429, { message: 'Bạn đã sửa quá nhiều lần. Vui lòng thử lại sau một phút.' });
};

/** In signs, files and keys apart: a hundred times what anybody writes */
const MOST_A_DAY = 10_000_000;

/** By day and doctor */
const written = new Map<string, number>();

/** On a bad line the chat asks on and on what it has missed, and names all channels each time. */
const QUESTION = /^api\/chat\/.*(query|search|sync)$/;

/** Also lists with pages fill up, and phones that were away catch up with all of it. */
export const countWritten = (writer: unknown, path: string, body: unknown) => {
  if (QUESTION.test(path) || body instanceof Uint8Array) return;
  const { length } = JSON.stringify(body);
  // Whoever has written too much may still read.
  if (length <= '{}'.length) return;
  const key = `${day(now())} ${writer}`;
  const sum = (written.get(key) ?? 0) + length;
  if (sum > MOST_A_DAY) throw refusal(429, { message: 'Bạn đã gửi quá nhiều trong hôm nay.' });
  written.set(key, sum);
};

/** In bytes: thousands of photos, or dozens of the longest films */
const files = new Limit(5_000_000_000, 24 * HOUR);

/** A script would fill the disk within minutes: then nobody could send or write anything. */
export const countFile = (writer: unknown, size: number) => {
  if (!files.admit(String(writer), size))
    throw refusal(429, { message: 'Bạn đã gửi quá nhiều tệp trong hôm nay.' });
};
