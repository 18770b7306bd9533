import { startBrowser } from '../../e2e/app.ts';
import type { Film, Frame } from './webm.ts';

/** Draws the picture of one moment, in seconds. It runs in the browser and knows nothing else. */
export type Draw = (
  pen: OffscreenCanvasRenderingContext2D,
  time: number,
  photo?: ImageBitmap,
) => void;

type Wish = Film & { bitrate: number; draw: string; photo?: string };

/** Runs in the browser, which has the encoder. */
const encode = async ({ width, height, rate, seconds, bitrate, draw, photo }: Wish) => {
  const drawMoment: Draw = new Function(`return ${draw}`)();
  const picture = photo ? await createImageBitmap(await (await fetch(photo)).blob()) : undefined;
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const frames: Frame[] = [];
  const encoder = new VideoEncoder({
    output(chunk) {
      const data = new Uint8Array(chunk.byteLength);
      chunk.copyTo(data);
      frames.push({ data: [...data], isKey: chunk.type === 'key' });
    },
    error: (failure) => console.error(failure),
  });
  encoder.configure({ codec: 'vp8', width, height, bitrate, framerate: rate });
  for (let index = 0; index < rate * seconds; index += 1) {
    drawMoment(pen, index / rate, picture);
    const frame = new VideoFrame(canvas, { timestamp: (index * 1e6) / rate });
    encoder.encode(frame, { keyFrame: index % (rate * 2) === 0 });
    frame.close();
  }
  await encoder.flush();
  return frames;
};

/** The frames of a drawn film as VP8, with a key frame every two seconds */
export const record = async (
  draw: Draw,
  film: Film & { bitrate: number; photo?: string },
): Promise<Frame[]> => {
  const browser = await startBrowser();
  const page = await browser.newPage();
  // Only a page of a safe address may encode.
  await page.route('http://localhost/', (route) => route.fulfill({ contentType: 'text/html' }));
  await page.goto('http://localhost/');
  const frames = await page.evaluate(encode, { ...film, draw: String(draw) });
  await browser.close();
  return frames;
};
