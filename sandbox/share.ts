import { day, now } from './clock.ts';
import { refusal } from './router.ts';

// Whatever one doctor writes, the phones of his colleagues have to load.

/** In signs: what he writes in thousands of comments */
const MOST_IN_RECORD = 1_000_000;

/**
 * Comments, diaries, earlier versions and keys come whole to all who open their record. So one doctor
 * adds only so much to it: `own` is what would come of him.
 */
export const isTooMuch = (own: unknown[]) => JSON.stringify(own).length > MOST_IN_RECORD;

export const checkShare = (own: unknown[]) => {
  if (isTooMuch(own)) throw refusal(422, { message: 'Bạn đã viết quá nhiều ở đây.' });
};

/** In signs, files and keys apart: a hundred times what anybody writes */
const MOST_A_DAY = 10_000_000;

/** By day and doctor */
const written = new Map<string, number>();

/** Also lists with pages fill up, and phones that were away catch up with all of it. */
export const checkDay = (writer: unknown, body: unknown) => {
  if (!writer || body instanceof Uint8Array) return;
  const key = `${day(now())} ${writer}`;
  const sum = (written.get(key) ?? 0) + JSON.stringify(body).length;
  if (sum > MOST_A_DAY) throw refusal(429, { message: 'Bạn đã gửi quá nhiều trong hôm nay.' });
  written.set(key, sum);
};
