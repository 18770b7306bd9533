import { writeFileSync } from 'node:fs';
import { startBrowser } from '../../e2e/app.ts';
import { drawPicture, portrait } from '../../sandbox/papers/portraits.ts';

/**
 * Records the moving pictures of the people who take part in the sandbox's meetings: a few seconds
 * each, to be played over and over. Each says in the picture that it is a sample.
 */
const people = [portrait('nu', 'clip-1'), portrait('nam', 'clip-2'), portrait('nu', 'clip-3')];

const WIDTH = 320;
const HEIGHT = 240;
const RATE = 12;
const SECONDS = 6;

type Clip = { picture: string; width: number; height: number; rate: number; seconds: number };

/** Runs in the page: the frames as VP8. */
const encode = async ({ picture, width, height, rate, seconds }: Clip) => {
  const image = new Image();
  image.src = picture;
  await image.decode();
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const frames: number[][] = [];
  const encoder = new VideoEncoder({
    output(chunk) {
      const bytes = new Uint8Array(chunk.byteLength);
      chunk.copyTo(bytes);
      frames.push([...bytes]);
    },
    error: console.error,
  });
  encoder.configure({ codec: 'vp8', width, height, bitrate: 110_000, framerate: rate });
  const count = rate * seconds;
  for (let frame = 0; frame < count; frame++) {
    // Whole waves, so that the end leads into the beginning.
    const turn = (2 * Math.PI * frame) / count;
    const side = height * 1.15;
    context.fillStyle = '#D6E4F5';
    context.fillRect(0, 0, width, height);
    context.save();
    context.translate(width / 2 + 7 * Math.sin(turn), height / 2 + 12 + 4 * Math.sin(2 * turn));
    context.rotate(0.03 * Math.sin(turn * 2));
    context.drawImage(image, -side / 2, -side / 2, side, side);
    context.restore();
    context.fillStyle = '#0008';
    context.fillRect(width - 58, 8, 50, 18);
    context.fillStyle = '#FFF';
    context.font = '12px sans-serif';
    context.fillText('MẪU', width - 46, 21);
    const picture = new VideoFrame(canvas, { timestamp: (frame * 1_000_000) / rate });
    encoder.encode(picture, { keyFrame: frame % (rate * 2) === 0 });
    picture.close();
  }
  await encoder.flush();
  return frames;
};

/** The usual container for bare VP8. */
const ivf = (frames: number[][]) => {
  const header = Buffer.alloc(32);
  header.write('DKIF', 0);
  header.writeUInt16LE(32, 6);
  header.write('VP80', 8);
  header.writeUInt16LE(WIDTH, 12);
  header.writeUInt16LE(HEIGHT, 14);
  header.writeUInt32LE(RATE, 16);
  header.writeUInt32LE(1, 20);
  header.writeUInt32LE(frames.length, 24);
  const parts = frames.flatMap((frame, index) => {
    const head = Buffer.alloc(12);
    head.writeUInt32LE(frame.length, 0);
    head.writeUInt32LE(index, 4);
    return [head, Buffer.from(frame)];
  });
  return Buffer.concat([header, ...parts]);
};

const browser = await startBrowser();
const page = await browser.newPage();
// Encoders exist only on pages from a trusted place.
await page.route('http://localhost/**', (route) =>
  route.fulfill({ contentType: 'text/html', body: '' }),
);
await page.goto('http://localhost/');
for (const [index, path] of people.entries()) {
  const picture = `data:image/png;base64,${Buffer.from(drawPicture(path) ?? '').toString('base64')}`;
  const size = { width: WIDTH, height: HEIGHT, rate: RATE, seconds: SECONDS };
  const frames = await page.evaluate(encode, { picture, ...size });
  const bytes = ivf(frames);
  writeFileSync(`sandbox/videoRooms/clips/person-${index + 1}.ivf`, bytes);
  console.log(
    `person ${index + 1}: ${frames.length} frames, ${Math.round(bytes.length / 1024)} KB`,
  );
}
await browser.close();
