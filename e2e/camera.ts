/*
 * Plays a sandbox picture to the page as if a camera saw it: fetched outside the page, it goes in
 * as a data URL and is drawn on a hidden canvas whose stream replaces getUserMedia.
 */
import type { Page } from 'playwright-core';

/** One of the sandbox's codes */
export const pictureOf = async (address: string, code: string) =>
  Buffer.from(await (await fetch(`${address}/sandbox/codes/${code}`)).arrayBuffer());

/** From now on the page's camera sees the code. */
export const showCode = async (page: Page, address: string, code: string) => {
  const picture = (await pictureOf(address, code)).toString('base64');
  await page.evaluate(async (source) => {
    // The canvas is reused, so a stream already handed out shows the next code too.
    const canvas = document.querySelector('canvas') ?? document.createElement('canvas');
    document.body.append(canvas);
    Object.assign(canvas, { hidden: true, height: 640, width: 640 });
    const image = new Image();
    image.src = source;
    clearInterval(Number(canvas.dataset.film));
    // Drawn again and again, because a captured canvas gives new frames only when it is painted.
    // The timer's id stays on the canvas, so the next call can stop it.
    const film = setInterval(() => canvas.getContext('2d')?.drawImage(image, 0, 0, 640, 640), 50);
    canvas.dataset.film = String(film);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(20);
  }, `data:image/png;base64,${picture}`);
};
