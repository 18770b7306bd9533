import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';

const { openPhone } = journeys();

/** Runs in the page. Returns what doesn't reach the other end once both are quietly online. */
const lose = async (seed: number) => {
  const code: string = '/sandbox/rooms/code/src/platform/media/PeerLink.ts';
  const { PeerLink } = (await import(code)) as typeof import('../src/platform/media/PeerLink.ts');
  let state = seed;
  const random = (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  const canvas = document.createElement('canvas');
  canvas.getContext('2d');
  const [picture] = canvas.captureStream().getVideoTracks();

  const open = (isPolite: boolean) => {
    const sent: string[] = [];
    const received: string[] = [];
    const waiting: (() => void)[] = [];
    const end = { sent, received, isOnline: true, other: undefined as End | undefined };
    const link = new PeerLink({
      isPolite,
      send(signal) {
        if (!end.isOnline || !end.other?.isOnline) return;
        const copy = structuredClone(signal);
        waiting.push(() => end.other?.isOnline && end.other.link.receive(copy));
        setTimeout(() => waiting.shift()?.(), 3);
      },
      onTrack: (_, stream) => received.push(stream?.id ?? ''),
      onAway() {},
    });
    return Object.assign(end, { link });
  };
  type End = { isOnline: boolean; link: InstanceType<typeof PeerLink> };
  const ends = [open(true), open(false)] as const;
  [ends[0].other, ends[1].other] = [ends[1], ends[0]];

  const turnLine = (end: End) => {
    end.isOnline = !end.isOnline;
    if (end.isOnline) end.link.resume();
  };
  for (let step = 0; step < 12; step += 1) {
    const end = ends[random(2)] ?? ends[0];
    if (random(2)) turnLine(end);
    else if (picture && end.sent.length < 3) {
      const stream = new MediaStream();
      end.link.connection.addTrack(picture.clone(), stream);
      end.sent.push(stream.id);
    }
    await wait([0, 1, 5, 10, 30][random(5)] ?? 0);
  }
  for (const end of ends) if (!end.isOnline) turnLine(end);

  const missing = () =>
    ends.flatMap(({ sent, link }, index) => {
      const arrived = link.connection.connectionState === 'connected' ? ends[1 - index] : undefined;
      return sent.filter((id) => !arrived?.received.includes(id));
    });
  for (let tries = 0; tries < 600 && missing().length > 0; tries += 1) await wait(50);
  const lost = missing().length;
  for (const { link } of ends) link.close();
  return lost;
};

/**
 * Runs in the page. One end shares so many screens, one after the other, and both have a camera on. An older
 * app looks for a place that it hasn't used, and leaves all others behind.
 */
const share = async ({ screens, way }: { screens: number; way: string }) => {
  const code: string = '/sandbox/rooms/code/src/platform/media/PeerLink.ts';
  const { PeerLink } = (await import(code)) as typeof import('../src/platform/media/PeerLink.ts');
  const canvas = document.createElement('canvas');
  canvas.getContext('2d');
  const received = new Set<string>();
  const links = [true, false].map((isPolite, index) => {
    const send = (signal: object) => void links[1 - index]?.receive(structuredClone(signal));
    const onTrack = (_: object, stream?: MediaStream) => void received.add(stream?.id ?? '');
    return new PeerLink({ isPolite, send, onTrack, onAway() {} });
  });
  const [sharer, viewer] = links;
  const older = way === 'by an older app' ? sharer?.connection : undefined;
  const start = async (link = sharer) => {
    const stream = canvas.captureStream();
    const track = stream.getTracks()[0] as never;
    const sender =
      older && link === sharer ? older.addTrack(track, stream) : link?.send(track, stream);
    for (let tries = 0; tries < 100 && !received.has(stream.id); tries += 1)
      await new Promise((resolve) => setTimeout(resolve, 20));
    return sender;
  };
  for (const link of links) await start(link);
  for (let count = 0; count < screens; count += 1) {
    const sender = await start();
    if (way === 'and then not looked at') await sender?.replaceTrack(null);
    if (sender && older) older.removeTrack(sender);
    else if (sender) sharer?.withdraw(sender);
  }
  await start(viewer);
  for (const link of links) link.close();
  return received.size;
};

test('a screen is seen however many were shared before it', async () => {
  const page = await openPhone({ path: 'sandbox/rooms' });
  for (const way of ['and looked at', 'and then not looked at', 'by an older app'])
    assert.equal(await page.evaluate(share, { screens: 40, way }), 43, way);
});

/**
 * Runs in the page. An older app at the other end puts its picture into the place of one that it receives.
 * Returns whether new frames of it come, before and after the one that it received has ended,
 * which may be at the same moment.
 */
const shareWithOlder = async (isAtOnce: boolean) => {
  const code: string = '/sandbox/rooms/code/src/platform/media/PeerLink.ts';
  const { PeerLink } = (await import(code)) as typeof import('../src/platform/media/PeerLink.ts');
  const canvas = document.createElement('canvas');
  const brush = canvas.getContext('2d');
  const painting = setInterval(() => brush?.fillRect(0, 0, canvas.width, canvas.height), 50);
  const video = document.createElement('video');
  video.muted = true;
  const until = async (isSo: () => unknown) => {
    for (let tries = 0; tries < 200 && !isSo(); tries += 1)
      await new Promise((resolve) => setTimeout(resolve, 20));
  };
  const isMoving = async () => {
    const frames = () => video.getVideoPlaybackQuality().totalVideoFrames;
    const start = frames();
    await until(() => frames() > start + 5);
    return frames() > start + 5;
  };

  const received: MediaStreamTrack[][] = [[], []];
  const links = received.map((tracks, index) => {
    const send = (signal: object) => void links[1 - index]?.receive(structuredClone(signal));
    const onTrack = (track: MediaStreamTrack) => tracks.push(track);
    return new PeerLink({ isPolite: index === 0, send, onTrack, onAway() {} });
  });
  const [newer, older] = links;
  const stream = canvas.captureStream();
  const sender = newer?.send(stream.getTracks()[0] as never, stream);
  await until(() => received[1]?.length);
  if (isAtOnce && sender) newer?.withdraw(sender);
  older?.addStream(canvas.captureStream());
  await until(() => received[0]?.length);
  video.srcObject = new MediaStream(received[0] ?? []);
  void video.play();
  const isSeen = [await isMoving()];
  if (!isAtOnce && sender) newer?.withdraw(sender);
  const [place] = older?.connection.getTransceivers() ?? [];
  await until(() => place?.currentDirection !== 'sendrecv');
  isSeen.push(await isMoving());
  clearInterval(painting);
  for (const link of links) link.close();
  return isSeen;
};

test('whoever still has an older app is seen, also once what he was shown has ended', async () => {
  const page = await openPhone({ path: 'sandbox/rooms' });
  for (const isAtOnce of [false, true])
    assert.deepEqual(await page.evaluate(shareWithOlder, isAtOnce), [true, true]);
});

test('whatever two ends begin to send while their line breaks and both negotiate, it arrives', async () => {
  const page = await openPhone({ path: 'sandbox/rooms' });
  const seeds = Array.from({ length: 40 }, (_, index) => index + 1);
  const lost = await Promise.all(
    seeds.map(async (seed) => ((await page.evaluate(lose, seed)) ? [seed] : [])),
  );
  assert.deepEqual(lost.flat(), [], 'these seeds');
});
