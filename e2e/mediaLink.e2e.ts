/*
 * Puts the app's PeerLink under strain in a browser page, with two ends that pass their signals to
 * each other directly. lose breaks the line and adds tracks at random moments, and share sends one
 * screen after another; both report what arrived by comparing stream ids. The two functions are
 * sent to the page as source text, so they can use nothing from outside themselves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';

const { openPhone } = journeys();

/** Runs in the page. Returns what doesn't reach the other end once both are quietly online. */
const lose = async (seed: number) => {
  // Typed as string so that TypeScript doesn't try to resolve a path that exists only in the page;
  // the cast below brings the types back.
  const code: string = '/sandbox/rooms/code/src/platform/media/PeerLink.ts';
  const { PeerLink } = (await import(code)) as typeof import('../src/platform/media/PeerLink.ts');
  let state = seed;
  const random = (below: number) => {
    // The same seed always gives the same choices, so a failing one can be run again. Seed 1 leads
    // to 48271, and random(2) to 1. A seed of 0 would stay 0 for ever.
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
        // A signal is lost if either end is offline when it is sent, and also, below, if the
        // receiver is offline when it would arrive.
        if (!end.isOnline || !end.other?.isOnline) return;
        const copy = structuredClone(signal);
        waiting.push(() => end.other?.isOnline && end.other.link.receive(copy));
        // Each timer delivers the oldest signal in the queue, not its own, so the order is kept.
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
      // Each track gets a stream of its own, whose id tells whether it has arrived. The clone is
      // needed because a connection refuses a track it already has.
      const stream = new MediaStream();
      end.link.connection.addTrack(picture.clone(), stream);
      end.sent.push(stream.id);
    }
    await wait([0, 1, 5, 10, 30][random(5)] ?? 0);
  }
  for (const end of ends) if (!end.isOnline) turnLine(end);

  const missing = () =>
    ends.flatMap(({ sent, link }, index) => {
      // Without a connection, everything this end has sent counts as missing, even if it was
      // announced before.
      const arrived = link.connection.connectionState === 'connected' ? ends[1 - index] : undefined;
      return sent.filter((id) => !arrived?.received.includes(id));
    });
  for (let tries = 0; tries < 600 && missing().length > 0; tries += 1) await wait(50);
  const lost = missing().length;
  for (const { link } of ends) link.close();
  return lost;
};

/** Runs in the page. One end shares so many screens, one after the other, and both have a camera on. */
const share = async ({ screens, way }: { screens: number; way: string }) => {
  const code: string = '/sandbox/rooms/code/src/platform/media/PeerLink.ts';
  const { PeerLink } = (await import(code)) as typeof import('../src/platform/media/PeerLink.ts');
  const canvas = document.createElement('canvas');
  canvas.getContext('2d');
  const received = new Set<string>();
  const links = [true, false].map((isPolite, index) => {
    // The other link is looked up only when a signal is sent, since the second doesn't exist yet
    // while the first is being made.
    const send = (signal: object) => void links[1 - index]?.receive(structuredClone(signal));
    const onTrack = (_: object, stream?: MediaStream) => void received.add(stream?.id ?? '');
    return new PeerLink({ isPolite, send, onTrack, onAway() {} });
  });
  const [sharer, viewer] = links;
  const start = async (link = sharer) => {
    const stream = canvas.captureStream();
    const track = stream.getTracks()[0] as never;
    const sender = link?.send(track, stream);
    // Gives up after about two seconds without failing; the missing id then shows in the size that
    // is returned.
    for (let tries = 0; tries < 100 && !received.has(stream.id); tries += 1)
      await new Promise((resolve) => setTimeout(resolve, 20));
    return sender;
  };
  for (const link of links) await start(link);
  for (let count = 0; count < screens; count += 1) {
    const sender = await start();
    if (way === 'and then not looked at') await sender?.replaceTrack(null);
    if (sender) sharer?.withdraw(sender);
  }
  await start(viewer);
  for (const link of links) link.close();
  return received.size;
};

test('a screen is seen however many were shared before it', async () => {
  const page = await openPhone({ path: 'sandbox/rooms' });
  // Two cameras, 40 screens and the viewer's last stream make 43 ids.
  for (const way of ['and looked at', 'and then not looked at'])
    assert.equal(await page.evaluate(share, { screens: 40, way }), 43, way);
});

test('whatever two ends begin to send while their line breaks and both negotiate, it arrives', async () => {
  const page = await openPhone({ path: 'sandbox/rooms' });
  const seeds = Array.from({ length: 40 }, (_, index) => index + 1);
  // Returns the seeds that lost something, so that the failure names them.
  const lost = await Promise.all(
    seeds.map(async (seed) => ((await page.evaluate(lose, seed)) ? [seed] : [])),
  );
  assert.deepEqual(lost.flat(), [], 'these seeds');
});
