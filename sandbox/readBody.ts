import type { IncomingMessage } from 'node:http';
import { isTextField } from '../src/api/isTextField.ts';
import numberFields from '../src/api/numberFields.json' with { type: 'json' };
import { isImage } from '../src/utils/files/fileTypes.ts';
import { isTooNested } from '../src/utils/isTooNested.ts';
import { isFarOff } from './isFarOff.ts';
import { HEAVIEST_PICTURE, isMoving, isPicture, pixelsOf } from './papers/pictures.ts';
import { Reply, refusal } from './router.ts';
import { LONGEST_NAME } from './writingLimits.ts';

/** The app says to do it in parts. Any other refusal reads as if it would pass later. */
const tooMuch = (what: string) => refusal(413, { message: `Too much at once: ${what}` });

/** In bytes: more than any that the app sends */
const LARGEST_FILE = 150_000_000;

const readBytes = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > LARGEST_FILE) throw tooMuch('the files');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

/** Chats have a person where the other records have his number. */
const numbers = new Set(numberFields.filter((field) => field !== 'created_by'));

/** In signs: all who see a text in a list have to load it, also who is only invited to something. */
const longestIn = (field: string) => {
  if (/(^|_)name$/.test(field)) return LONGEST_NAME;
  return /(^|_)title$/.test(field) ? 5000 : 100_000;
};

/** As in `date_in`, `start_time`, `appt_time_end` or `created_at` */
const IS_DATE = /(^|_)(date|time|at|birthday)(_|$)/;

/** Everybody of a list comes whole, with name and portrait, to all who see what he is named in. */
const PEOPLE = /^(members|(main|follow|supporter)_doctors|presenter_ids|mentioned_users|add)$/;
const MOST_PEOPLE = 200;

/** One answer with all messages of a hospital's group would hold up everybody for half a minute. */
const MOST_ROWS = 1000;

/** A search for colleagues has conditions in the place of names: { $autocomplete: "lan" }. */
const SEARCH = 'api/chat/users/query';

/**
 * Reads a field, or refuses it: what is neither text nor number in the place of one would reach the screens
 * of colleagues, or end each search among them.
 */
const fieldReader = (path: string) => (field: string, value: unknown) => {
  if (isTextField(field) && String(value).length > longestIn(field)) throw tooMuch(field);
  if (IS_DATE.test(field) && isFarOff(value)) throw new Error(`${field} lies too far off`);
  if (PEOPLE.test(field) && Array.isArray(value) && value.length > MOST_PEOPLE)
    throw tooMuch(field);
  if (/(^|_)limit$/.test(field) && Number(value) > MOST_ROWS) throw tooMuch(field);
  const isOther = typeof value === 'object' && value && path !== SEARCH;
  if (isOther && (isTextField(field) || numbers.has(field)))
    throw new Error(`${field} is neither text nor number`);
  // With a patient called 5, each search for patients would fail.
  const isText = isTextField(field) && !numbers.has(field);
  return isText && /number|boolean/.test(typeof value) ? String(value) : value;
};

/** In bytes, files apart: a list without end, too, would have to be loaded by all who see it. */
const LARGEST_JSON = 300_000;
/** The same for a chat's keys, of which each of thousands may get a copy. Reading 100 MB takes minutes. */
const LARGEST_KEYS = 1_000_000;

/** In pixels, more than phones take: a few kilobytes may hold what fills the memory of whoever sees it. */
const LARGEST_PICTURE = 65_000_000;
const LARGEST_MOVING = 5_000_000;

const checkPicture = (content: Uint8Array) => {
  if (pixelsOf(content) > (isMoving(content) ? LARGEST_MOVING : LARGEST_PICTURE))
    throw new Error('The picture is too large');
};

/** In bytes: there, pictures are drawn from smaller copies until somebody opens them. */
const HEAVIEST_IN_CHAT = 30_000_000;

/** By its name and kind, too: a phone learns what it is only when it has loaded it. */
const isTooHeavy = ({ name, type, size }: File, content: Uint8Array, path: string) => {
  // What is sent as a file loads only who opens it.
  if (/^api\/chat\/.*\/files$/.test(path)) return false;
  const most = path.startsWith('api/chat/') ? HEAVIEST_IN_CHAT : HEAVIEST_PICTURE;
  return size > most && (isImage(name) || type.startsWith('image/') || isPicture(content));
};

const parse = async (bytes: Buffer<ArrayBuffer>, type: string, path: string) => {
  const none = { files: {}, uploads: [] };
  const readField = fieldReader(path);
  if (!type.startsWith('multipart/form-data')) {
    if (bytes.length === 0) return { body: {}, ...none };
    if (!type.includes('json')) {
      checkPicture(bytes);
      return { body: bytes, ...none };
    }
    const body = JSON.parse(bytes.toString(), readField);
    if (isTooNested(body)) throw new Error('Too many values within each other');
    return { body, ...none };
  }
  const form = await new Response(bytes, { headers: { 'Content-Type': type } }).formData();
  const entries = [...(form as unknown as Iterable<[string, string | File]>)];
  const files = entries.filter((entry): entry is [string, File] => entry[1] instanceof File);
  for (const [, file] of files) {
    const content = new Uint8Array(await file.arrayBuffer());
    if (isTooHeavy(file, content, path)) throw new Error('The picture is too heavy');
    checkPicture(content);
  }
  return {
    body: Object.fromEntries(
      entries.flatMap(([field, value]) =>
        typeof value === 'string' ? [[field, readField(field, value)]] : [],
      ),
    ),
    files: Object.fromEntries(files),
    uploads: files.map(([, file]) => file),
  };
};

/** What a request brings. Refuses what would break or hold up the phones of colleagues. */
export const readBody = async (request: IncomingMessage, path: string) => {
  const bytes = await readBytes(request);
  const type = request.headers['content-type'] ?? '';
  const most = path.startsWith('api/encryption/') ? LARGEST_KEYS : LARGEST_JSON;
  if (type.includes('json') && bytes.length > most) throw tooMuch('the request');
  return parse(bytes, type, path).catch((failure) => {
    throw failure instanceof Reply ? failure : refusal(400, { message: 'The body can’t be read' });
  });
};
