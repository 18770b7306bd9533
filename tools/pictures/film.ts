/*
 * Opens a browser page, runs `record` there to draw and encode the frames, and wraps them with
 * `webmOf` into a WebM file for the sandbox. `record` is sent to the page as source text, so it
 * can use only its argument and the browser's globals, not the constants and imports here. The
 * frames come back as plain data, which is why the browser can close before the file is made.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { startBrowser } from '../../e2e/app.ts';
import { type Frame, webmOf } from './webm.ts';

// Draws the film that doctors of the sandbox send each other: a heart under ultrasound.

const WIDTH = 400;
const HEIGHT = 300;
const RATE = 15;
const SECONDS = 6;

/** Runs in the browser, which has the encoder. */
const record = async ({ width, height, rate, seconds }: Record<string, number>) => {
  const canvas = new OffscreenCanvas(width ?? 0, height ?? 0);
  const pen = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const frames: { data: number[]; isKey: boolean }[] = [];
  const encoder = new VideoEncoder({
    output: (chunk) => {
      const data = new Uint8Array(chunk.byteLength);
      chunk.copyTo(data);
      frames.push({ data: [...data], isKey: chunk.type === 'key' });
    },
    error: (failure) => console.error(failure),
  });
  encoder.configure({ codec: 'vp8', width: canvas.width, height: canvas.height, bitrate: 150_000 });

  const room = (x: number, y: number, across: number, along: number, beat: number) => {
    pen.beginPath();
    // An end angle of 7 is more than a full turn of about 6.28, so the ellipse closes.
    pen.ellipse(x, y, across * (1 - 0.22 * beat), along * (1 - 0.14 * beat), 0.15, 0, 7);
    pen.fillStyle = '#0B0E12';
    pen.fill();
    pen.lineWidth = 7 + 5 * beat;
    pen.strokeStyle = '#C9CFD6';
    pen.stroke();
  };
  // 15 frames a second for 6 seconds make 90 frames, the last at 89 / 15 = 5.93 seconds.
  const count = (rate ?? 0) * (seconds ?? 0);
  for (let index = 0; index < count; index += 1) {
    const time = index / (rate ?? 1);
    // 1.17 beats a second are about 70 a minute, as the text in the picture says. The negative
    // half of the wave becomes a rest at 0; without that, its fractional power would be NaN.
    const beat = Math.max(Math.sin(time * 2 * Math.PI * 1.17), 0) ** 1.5;
    pen.filter = 'none';
    pen.fillStyle = '#000';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.save();
    pen.beginPath();
    pen.moveTo(200, 8);
    // The fan opens downwards from 48.6 to 131.4 degrees, and its clip lasts until `restore`,
    // which also ends the blur so that the text stays sharp.
    pen.arc(200, 8, 272, Math.PI * 0.27, Math.PI * 0.73);
    pen.clip();
    pen.fillStyle = '#4A5058';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.filter = 'blur(2px)';
    room(170, 128, 30, 50, beat);
    room(238, 132, 34, 58, beat);
    // The lower rooms work against the upper ones: their beat falls from 0.6 to 0 while the
    // others' rises from 0 to 1.
    room(176, 222, 30, 26, 0.6 - beat * 0.6);
    room(240, 226, 32, 28, 0.6 - beat * 0.6);
    pen.restore();
    pen.fillStyle = '#E4E7EC';
    pen.font = '13px sans-serif';
    pen.fillText('70 bpm', 12, 22);
    const frame = new VideoFrame(canvas, { timestamp: time * 1e6 });
    // Frames 0, 30 and 60 are key frames, one every two seconds.
    encoder.encode(frame, { keyFrame: index % 30 === 0 });
    frame.close();
  }
  // The encoder works in the background, so without this wait the last frames could be lacking.
  await encoder.flush();
  return frames;
};

const browser = await startBrowser();
const page = await browser.newPage();
// Only a page of a safe address may encode.
await page.route('http://localhost/', (route) => route.fulfill({ contentType: 'text/html' }));
await page.goto('http://localhost/');
const wish = { width: WIDTH, height: HEIGHT, rate: RATE, seconds: SECONDS };
const frames: Frame[] = await page.evaluate(record, wish);
await browser.close();

const film = webmOf(frames, wish);
writeFileSync(join(import.meta.dirname, '../../sandbox/papers/echo.webm'), film);
console.log(`${frames.length} frames, ${film.length} bytes`);
