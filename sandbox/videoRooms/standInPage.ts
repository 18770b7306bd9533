import { doctorById } from '../doctors/accounts.ts';
import { packages } from './browserCode.ts';
import { findOpenRoom } from './OpenRoom.ts';
import { allRooms, guestOf, type Room } from './rooms.ts';

const plain = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const page = (title: string, content: string) => `<!doctype html><html lang="en">
  <meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
  <style>
    body { font: 16px/1.5 sans-serif; margin: 24px auto; max-width: 640px; padding: 0 16px }
    #tiles { display: grid; gap: 12px; grid-template-columns: 1fr 1fr }
    figure { margin: 0 }
    video { aspect-ratio: 4 / 3; background: #23262f; border-radius: 12px; width: 100% }
    button, input { font: inherit; margin: 12px 8px 12px 0; padding: 8px 12px }
  </style>
  <h1>${title}</h1>${content}</html>`;

const timeOf = (moment: string) => new Date(moment).toLocaleTimeString('vi');

const linkTo = (room: Room) => {
  const guest = guestOf(room.id) ?? 'Bệnh nhân';
  const query = new URLSearchParams({ name: guest, role: 'patient' });
  const open = findOpenRoom(room.id);
  const inside = open?.places.map(({ name }) => name) ?? [];
  const { streamedSince, recordedSince } = open?.notes ?? {};
  const running = [
    streamedSince && `streamed since ${timeOf(streamedSince)}`,
    recordedSince && `recorded since ${timeOf(recordedSince)}`,
  ].filter(Boolean);
  return `<li><a href="/sandbox/rooms/${encodeURIComponent(room.id)}?${plain(String(query))}">
    ${plain(guest)} with ${plain(doctorById(room.ownerId)?.name ?? 'a doctor')}</a>
    ${room.isEnded ? '(ended)' : ''} ${running.join(', ')} ${inside.length ? `– inside: ${plain(inside.join(', '))}` : ''}`;
};

/** The video rooms, each with a way in as its patient. */
export const roomList = () =>
  page(
    'Video rooms',
    `<p>Come in as the patient. Change <code>name</code> and <code>role</code> in the address to be
    somebody else.</p><ul>${allRooms().map(linkTo).join('')}</ul>`,
  );

/** Somebody who joins a room beside the app. */
export const standInPage = (pass: string) =>
  page(
    'Video room',
    `<p id="state" role="status">Joining …</p>
    <div id="tiles"></div>
    <p><button id="microphone">Microphone off</button><button id="camera">Camera off</button>
    <button id="screen">Share the screen</button><button id="leave">Leave</button></p>
    <form id="chat"><input name="text" aria-label="Message"><button>Send</button></form>
    <ul id="messages"></ul>
    <script type="importmap">${JSON.stringify({ imports: packages })}</script>
    <script type="module" src="/sandbox/rooms/code/sandbox/videoRooms/standIn.ts"
      data-pass="${pass}" id="stand-in"></script>`,
  );
