import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawPicture, portrait } from '../../sandbox/papers/portraits.ts';
import { type Draw, record } from './record.ts';
import type { Frame } from './webm.ts';

// Draws the people who take part in the sandbox's meetings: a few seconds each, to be played over and
// over. Each says in the picture that it is a sample.

const size = { width: 320, height: 240, rate: 12, seconds: 6 };

const person: Draw = (pen, time, photo) => {
  const { width, height } = pen.canvas;
  // A whole turn in six seconds, so that the end leads into the beginning.
  const turn = (2 * Math.PI * time) / 6;
  const side = height * 1.15;
  pen.fillStyle = '#D6E4F5';
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.translate(width / 2 + 7 * Math.sin(turn), height / 2 + 12 + 4 * Math.sin(2 * turn));
  pen.rotate(0.03 * Math.sin(turn * 2));
  if (photo) pen.drawImage(photo, -side / 2, -side / 2, side, side);
  pen.restore();
  pen.fillStyle = '#0008';
  pen.fillRect(width - 58, 8, 50, 18);
  pen.fillStyle = '#FFF';
  pen.font = '12px sans-serif';
  pen.fillText('MẪU', width - 46, 21);
};

/** The usual container for bare frames, which go out one by one */
const ivfOf = (frames: Frame[]) => {
  const header = Buffer.alloc(32);
  header.write('DKIF', 0);
  header.writeUInt16LE(header.length, 6);
  header.write('VP80', 8);
  header.writeUInt16LE(size.width, 12);
  header.writeUInt16LE(size.height, 14);
  header.writeUInt32LE(size.rate, 16);
  header.writeUInt32LE(1, 20);
  header.writeUInt32LE(frames.length, 24);
  const parts = frames.flatMap(({ data }, index) => {
    const head = Buffer.alloc(12);
    head.writeUInt32LE(data.length, 0);
    head.writeUInt32LE(index, 4);
    return [head, Buffer.from(data)];
  });
  return Buffer.concat([header, ...parts]);
};

const faces = [portrait('nu', 'clip-1'), portrait('nam', 'clip-2'), portrait('nu', 'clip-3')];
for (const [index, face] of faces.entries()) {
  const photo = `data:image/png;base64,${Buffer.from(drawPicture(face) ?? '').toString('base64')}`;
  const frames = await record(person, { ...size, bitrate: 110_000, photo });
  const file = `../../sandbox/videoRooms/clips/person-${index + 1}.ivf`;
  writeFileSync(join(import.meta.dirname, file), ivfOf(frames));
}
