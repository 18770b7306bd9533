import { RoomClient } from '../../src/platform/videoRooms/RoomClient.ts';
import type { Peer, Track, TrackKind } from '../../src/platform/videoRooms/records.ts';
import { tracksOf } from '../../src/platform/videoRooms/tracksOf.ts';

const part = (id: string) => document.getElementById(id) as HTMLElement;
const name = new URLSearchParams(location.search).get('name') || 'Bệnh nhân';
const room = new RoomClient(location.origin);

const shown = new Set<string>();

const tileOf = (peer: Peer, { trackId, source }: Track) => {
  if (!shown.has(trackId)) room.media.show(trackId, 'full');
  shown.add(trackId);
  const tile = document.createElement('figure');
  const video = document.createElement('video');
  Object.assign(video, { autoplay: true, muted: true, playsInline: true });
  video.srcObject = room.media.streams.getState()[trackId] ?? null;
  const caption = document.createElement('figcaption');
  caption.textContent = `${peer.name}${source === 'screen' ? ' (screen)' : ''}`;
  tile.append(video, caption);
  return tile;
};

const draw = () => {
  const tiles = room.peers.flatMap((peer) =>
    tracksOf(peer)
      .filter(({ type }) => type === 'video')
      .map((track) => tileOf(peer, track)),
  );
  part('tiles').replaceChildren(...tiles);
  const { audioTrack, videoTrack } = room.localPeer ?? {};
  part('microphone').textContent = `Microphone ${audioTrack?.isMuted ? 'on' : 'off'}`;
  part('camera').textContent = `Camera ${videoTrack?.isMuted ? 'on' : 'off'}`;
};

const say = (text: string) => {
  part('state').textContent = text;
};

const note = (author: string, text: string) => {
  const line = document.createElement('li');
  line.textContent = `${author}: ${text}`;
  part('messages').append(line);
};

room.media.streams.subscribe(draw);
room.subscribe((change) => {
  draw();
  if (change.event === 'join') say(`Inside as ${change.localPeer.name}`);
  if (change.event === 'reconnecting') say('Connecting again …');
  if (change.event === 'reconnected') say('Inside again');
  if (change.event === 'removedFromRoom' || change.event === 'error') say(`Out: ${change.reason}`);
  if (change.event === 'message') note(change.message.sender?.name ?? '', change.message.message);
});

const toggle = (type: TrackKind) => () => {
  const track = room.localPeer?.[`${type}Track`];
  if (track) room.devices.setMuted(type, !track.isMuted);
};

part('microphone').onclick = toggle('audio');
part('camera').onclick = toggle('video');
part('screen').onclick = async () => {
  const shared = await navigator.mediaDevices.getDisplayMedia({ audio: true });
  const [screen] = shared.getVideoTracks();
  if (screen) room.devices.shareScreen(screen, shared.getAudioTracks()[0]);
};
part('leave').onclick = () => {
  room.leave();
  draw();
  say('Left');
};
part('chat').onsubmit = (event) => {
  event.preventDefault();
  const form = event.target as HTMLFormElement;
  const text = String(new FormData(form).get('text'));
  room.requests.sendMessage(text);
  note(name, text);
  form.reset();
};

room.join({ pass: part('stand-in').dataset.pass ?? '', name });
