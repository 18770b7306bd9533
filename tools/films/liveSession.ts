import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { startBrowser } from '../../e2e/app.ts';
import { drawPicture, portrait } from '../../sandbox/papers/portraits.ts';
import type { Draw } from './record.ts';

// Draws what the sandbox's live sessions show: a doctor with her slide, for as long as it takes to say
// something, in pieces that a live stream repeats for ever. It says in the picture that it is a sample.

const film = { width: 480, height: 270, rate: 15, seconds: 12, bitrate: 130_000, pieceLength: 2 };

const lecture: Draw = (pen, time, photo) => {
  const { width, height } = pen.canvas;
  // Everything comes back to its beginning, so that nobody sees where the film begins anew.
  const turn = (2 * Math.PI * time) / 12;
  pen.fillStyle = '#EAF0F8';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#FFF';
  pen.fillRect(168, 24, 296, 222);
  pen.fillStyle = '#20419B';
  pen.font = 'bold 17px sans-serif';
  pen.fillText('Đường huyết sau bữa ăn', 184, 54);
  pen.strokeStyle = '#D0D5DD';
  pen.lineWidth = 1;
  for (const y of [90, 130, 170, 210]) pen.strokeRect(184, y, 264, 0);
  const levelAt = (x: number) => 205 - 95 * Math.exp(-(((x - 90) / 48) ** 2));
  pen.beginPath();
  for (let x = 0; x <= 264; x += 4) pen.lineTo(184 + x, levelAt(x));
  pen.strokeStyle = '#F04438';
  pen.lineWidth = 3;
  pen.stroke();
  const place = 132 - 126 * Math.cos(turn);
  pen.beginPath();
  pen.arc(184 + place, levelAt(place), 7, 0, 7);
  pen.fillStyle = '#20419B';
  pen.fill();

  pen.save();
  pen.translate(84 + 3 * Math.sin(2 * turn), 178 + 2 * Math.sin(4 * turn));
  pen.rotate(0.03 * Math.sin(3 * turn));
  pen.beginPath();
  pen.arc(0, 0, 72, 0, 7);
  pen.clip();
  if (photo) pen.drawImage(photo, -72, -72, 144, 144);
  pen.restore();

  pen.fillStyle = '#20419B';
  pen.fillRect(width - 74, 8, 62, 24);
  pen.fillStyle = '#FFF';
  pen.font = 'bold 15px sans-serif';
  pen.fillText('MẪU', width - 61, 26);
};

/** Runs in the browser, which has the encoder. */
const encode = async ({
  width,
  height,
  rate,
  seconds,
  bitrate,
  pieceLength,
  draw,
  photo,
}: typeof film & { draw: string; photo: string }) => {
  const library = '/mediabunny.mjs';
  const { BufferTarget, CanvasSource, Mp4OutputFormat, Output }: typeof import('mediabunny') =
    await import(library);
  const drawMoment: Draw = new Function(`return ${draw}`)();
  const picture = await createImageBitmap(await (await fetch(photo)).blob());
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;

  /** The head that every player needs first, then the pieces */
  const parts: number[][] = [[]];
  const append = (data: Uint8Array) => void parts.at(-1)?.push(...data);
  const output = new Output({
    target: new BufferTarget(),
    format: new Mp4OutputFormat({
      fastStart: 'fragmented',
      minimumFragmentDuration: pieceLength,
      onFtyp: append,
      onMoov: append,
      onMoof: (data) => void parts.push([...data]),
      onMdat: append,
    }),
  });
  const source = new CanvasSource(canvas, {
    codec: 'avc',
    bitrate,
    keyFrameInterval: pieceLength,
    fullCodecString: 'avc1.42e01e',
  });
  output.addVideoTrack(source, { frameRate: rate });
  await output.start();
  for (let index = 0; index < rate * seconds; index += 1) {
    drawMoment(pen, index / rate, picture);
    await source.add(index / rate, 1 / rate);
  }
  await output.finalize();
  return parts;
};

const browser = await startBrowser();
const page = await browser.newPage();
// Only a page of a safe address may encode.
await page.route('http://localhost/**', (route) =>
  route.request().url().endsWith('.mjs')
    ? route.fulfill({ path: 'node_modules/mediabunny/dist/bundles/mediabunny.min.mjs' })
    : route.fulfill({ contentType: 'text/html' }),
);
await page.goto('http://localhost/');
const face = Buffer.from(drawPicture(portrait('nu', 'clip-1')) ?? '').toString('base64');
const photo = `data:image/png;base64,${face}`;
const [head = [], ...pieces] = await page.evaluate(encode, {
  ...film,
  photo,
  draw: String(lecture),
});
await browser.close();

const folder = join(import.meta.dirname, '../../sandbox/liveSessions/clip');
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'head.mp4'), Buffer.from(head));
for (const [index, piece] of pieces.entries())
  writeFileSync(join(folder, `piece-${index}.m4s`), Buffer.from(piece));
