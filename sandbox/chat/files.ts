import { randomBytes } from 'node:crypto';
import { extname } from 'node:path';
import type { ChatAttachment } from '../../src/platform/chat/records.ts';
import { drawingOf, paperPhotoOf } from '../papers/drawings.ts';
import { shrunk, sizeOf } from '../papers/pictures.ts';
import { type Call, open, Reply, type Requests, refusal } from '../router.ts';
import { typeOf } from '../staticFiles.ts';
import { channelOf, viewerOf } from './access.ts';
import { LASTING, refuse } from './refusals.ts';

const BLOCKED = ['.apk', '.bat', '.cmd', '.exe', '.js', '.msi', '.sh'];
const rules = {
  blocked_file_extensions: BLOCKED,
  blocked_mime_types: ['application/x-msdownload'],
};

export const appSettings = { app: { file_upload_config: rules, image_upload_config: rules } };

type Stored = {
  content: Uint8Array;
  type: string;
  sender?: number;
  size?: { width: number; height: number };
};
const files = new Map<string, Stored | (() => Promise<Stored>)>();

const refuseBlocked = ({ name, type }: File) => {
  const ending = extname(name).toLowerCase();
  if (BLOCKED.includes(ending)) throw refuse(LASTING, `File extension ${ending} is not supported`);
  if (rules.blocked_mime_types.includes(type))
    throw refuse(LASTING, `File type ${type} is not supported`);
};

/** Pictures tell their size there. */
const addressOf = (path: string, size?: { width: number; height: number }) =>
  `/files/${path}${size ? `?oh=${size.height}&ow=${size.width}` : ''}`;

/** Puts a file at an address of this server. */
const keep = (file: Stored, name: string) => {
  const path = `chat/${randomBytes(12).toString('hex')}${extname(name).toLowerCase()}`;
  const size = sizeOf(file.content);
  files.set(path, { ...file, size });
  return addressOf(path, size);
};

const pathOf = (address?: string) => address?.match(/^\/files\/([^?]+)/)?.[1] ?? '';

const SAMPLES = 'samples/';

/** In bytes */
const HEAVIEST_WITHOUT_SIZE = 1_000_000;

/**
 * What a message may show as a picture of this server: one of the chat's, with its size, by which phones
 * ask for a smaller copy. Of a film or anything else they would load all to draw a thumbnail.
 */
export const pictureAddress = (address?: string) => {
  if (!address?.startsWith('/')) return address;
  const path = pathOf(address);
  if (path.startsWith(SAMPLES)) return address;
  const file = files.get(path);
  if (typeof file !== 'object') return undefined;
  const isSmall = file.size || file.content.length < HEAVIEST_WITHOUT_SIZE;
  return isSmall ? addressOf(path, file.size) : undefined;
};

const pathsIn = (attachments: ChatAttachment[]) =>
  attachments.flatMap(({ image_url, asset_url, thumb_url }) =>
    [image_url, asset_url, thumb_url].map(pathOf),
  );

/**
 * Of a message that is deleted or changed: whoever knows their addresses would still open them. Nobody
 * takes away a colleague's by naming it in a message of his own.
 */
export const removeFiles = (
  sender: number | undefined,
  attachments: ChatAttachment[],
  kept: ChatAttachment[] = [],
) => {
  const needed = pathsIn(kept);
  for (const path of pathsIn(attachments)) {
    const file = files.get(path);
    const isHis = typeof file === 'object' && file.sender === sender;
    if (isHis && !needed.includes(path)) files.delete(path);
  }
};

/** A file of the sample talk, made when somebody first looks at it. */
export const sampleFile = (
  name: string,
  content: () => Uint8Array | Promise<Uint8Array>,
  size?: { width: number; height: number },
) => {
  files.set(SAMPLES + name, async () => ({ content: await content(), type: typeOf(name) }));
  return addressOf(SAMPLES + encodeURIComponent(name), size);
};

const RESULT = { width: 900, height: 1000 };
const result = sampleFile(
  'ket-qua.png',
  paperPhotoOf('Kết quả xét nghiệm', 'HbA1c: 7,1 %', 'Glucose: 6,4 mmol/L', 'eGFR: 78'),
  RESULT,
);

/** What a colleague takes a photo of */
export const samplePicture = () => ({
  type: 'image',
  fallback: 'ket-qua.png',
  mime_type: 'image/png',
  image_url: result,
  original_width: RESULT.width,
  original_height: RESULT.height,
});

const film = drawingOf(480, 270, '<rect width="480" height="270" fill="#1D2939"/>');

const upload = async (call: Call) => {
  channelOf(call);
  const { file } = call.files;
  if (!file) throw refuse(LASTING, 'The file is missing');
  refuseBlocked(file);
  const content = new Uint8Array(await file.arrayBuffer());
  const type = file.type || typeOf(file.name);
  const sender = viewerOf(call).id;
  const host = `http://${call.request.headers.host}`;
  return {
    file: host + keep({ content, type, sender }, file.name),
    thumb_url: type.startsWith('video/')
      ? host + keep({ content: film(), type: 'image/png', sender }, 'film.png')
      : undefined,
  };
};

const findFile = async (path: string) => {
  const found = files.get(path);
  if (!found) throw refusal(404, { message: `No file ${path}` });
  const file = typeof found === 'function' ? await found() : found;
  files.set(path, file);
  return file;
};

/** In pixels: no screen has more, and whoever looks closer gets the picture itself. */
const LARGEST_COPY = 4096;
const MOST_HALVINGS = 20;

/** By picture and how often its area is halved: all members of a group ask for the same. */
const smaller = new WeakMap<Stored, Map<number, ReturnType<typeof shrunk>>>();

/**
 * Fits the picture into the asked size, or a little more, and keeps its shape. Whoever asks for each of
 * thousands of sizes gets a few copies: they would take hours, and all memory.
 */
const resized = async (file: Stored, query: URLSearchParams): Promise<Stored> => {
  const own = query.has('resize') ? (file.size ?? sizeOf(file.content)) : undefined;
  if (!own) return file;
  const scaleOf = (side: string, length: number) =>
    Math.min(Number(query.get(side)) || LARGEST_COPY, LARGEST_COPY) / length;
  const scale = Math.min(scaleOf('w', own.width), scaleOf('h', own.height));
  const halved = Math.min(Math.max(Math.floor(-2 * Math.log2(scale)), 0), MOST_HALVINGS);
  const known = smaller.get(file) ?? new Map<number, ReturnType<typeof shrunk>>();
  smaller.set(file, known);
  const side = 0.5 ** (halved / 2);
  const size = { width: own.width * side, height: own.height * side };
  const drawing = known.get(halved) ?? shrunk(file.content, size);
  known.set(halved, drawing);
  const content = await drawing;
  return content ? { content, type: 'image/png' } : file;
};

/** Players of sound and film ask for a part at a time. */
const partOf = ({ content, type }: Stored, range = '') => {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  const [, from, to] = range.match(/^bytes=(\d+)-(\d*)$/) ?? [];
  if (!from) return new Reply(200, content, headers);
  const part = content.subarray(Number(from), to ? Number(to) + 1 : undefined);
  const end = Number(from) + part.length - 1;
  const place = `bytes ${from}-${end}/${content.length}`;
  return new Reply(206, part, { ...headers, 'Content-Range': place });
};

const COLOURS = ['#20419B', '#2A8C82', '#B4533C', '#6A4FA3', '#2F7FB8', '#8A6A1F'];

const initialsPicture = (name: string, size: number) => {
  const colour = COLOURS[(name.codePointAt(0) ?? 0) % COLOURS.length];
  // Drawing thousands of letters would hold up all other work.
  const text = name.slice(0, 10).replace(/[<&]/g, '');
  return drawingOf(
    size,
    size,
    `<rect width="100%" height="100%" fill="${colour}"/>
    <text x="50%" y="50%" dy=".36em" font-size="${size * 0.4}" text-anchor="middle" fill="#FFF">${text}</text>`,
  )();
};

export const fileRequests: Requests = {
  'POST api/chat/channels/:cid/files': open(upload),
  'POST api/chat/channels/:cid/images': open(upload),
  'GET files/random_png': open(({ query }) => {
    const size = Math.min(Number(query.get('size')) || 100, 512);
    const headers = { 'Content-Type': 'image/png', 'Cache-Control': 'public, max-age=86400' };
    return new Reply(200, initialsPicture(query.get('name') ?? '', size), headers);
  }),
  'GET files/*path': open(async ({ params, query, request }) =>
    partOf(await resized(await findFile(params.path ?? ''), query), request.headers.range),
  ),
};
