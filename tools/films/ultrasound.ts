/*
 * Draws four beating heart chambers in a fan-shaped view and saves them as a WebM film. The text
 * of heart goes to the browser through record, so heart can use nothing from outside its own body.
 * The frames that come back are wrapped by webmOf with the same size and rate.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Draw, record } from './record.ts';
import { webmOf } from './webm.ts';

// Draws the film that doctors of the sandbox send each other: a heart under ultrasound.

const size = { width: 400, height: 300, rate: 15, seconds: 6 };

const heart: Draw = (pen, time) => {
  const { width, height } = pen.canvas;
  // 1.17 beats a second make about 70 a minute. The negative half of the sine becomes 0, which is
  // the rest between beats.
  const beat = Math.max(Math.sin(time * 2 * Math.PI * 1.17), 0) ** 1.5;
  const room = (x: number, y: number, across: number, along: number, tension: number) => {
    pen.beginPath();
    pen.ellipse(x, y, across * (1 - 0.22 * tension), along * (1 - 0.14 * tension), 0.15, 0, 7);
    pen.fillStyle = '#0B0E12';
    pen.fill();
    pen.lineWidth = 7 + 5 * tension;
    pen.strokeStyle = '#C9CFD6';
    pen.stroke();
  };
  pen.filter = 'none';
  pen.fillStyle = '#000';
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.beginPath();
  pen.moveTo(200, 8);
  pen.arc(200, 8, 272, Math.PI * 0.27, Math.PI * 0.73);
  pen.clip();
  pen.fillStyle = '#4A5058';
  pen.fillRect(0, 0, width, height);
  pen.filter = 'blur(2px)';
  room(170, 128, 30, 50, beat);
  room(238, 132, 34, 58, beat);
  // The lower rooms work against the upper ones: tension 0.6 at rest, 0 at the height of a beat.
  room(176, 222, 30, 26, 0.6 - beat * 0.6);
  room(240, 226, 32, 28, 0.6 - beat * 0.6);
  pen.restore();
  pen.fillStyle = '#E4E7EC';
  pen.font = '13px sans-serif';
  pen.fillText('70 bpm', 12, 22);
};

const film = webmOf(await record(heart, { ...size, bitrate: 75_000 }), size);
writeFileSync(join(import.meta.dirname, '../../sandbox/papers/echo.webm'), film);
