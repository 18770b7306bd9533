import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { until } from './app.ts';
import { connectionsOn, onObjects } from './appObjects.ts';

/** Waits until new pictures of somebody in a video room keep coming. */
export const isSeen = async (page: Page, name: string) => {
  // The page of the sandbox, which stands in for a patient's app, has figures.
  const place = page.getByRole('img', { name }).or(page.locator('figure', { hasText: name }));
  const video = place.last().locator('video');
  const frames = () =>
    video.evaluate((element: HTMLVideoElement) =>
      element.videoWidth > 0 ? element.getVideoPlaybackQuality().totalVideoFrames : 0,
    );
  const start = await frames();
  assert.ok(await until(async () => (await frames()) >= start + 8), `${name} is seen`);
};

/** How loud the loudest voice is that reaches the page */
export const voiceOn = async (page: Page) =>
  (await connectionsOn(page)).evaluate(async (connections) => {
    const stats = await Promise.all(connections.map((connection) => connection.getStats()));
    const reports = stats.flatMap((report) => [...report.values()]);
    // Its own microphone has such a report, too.
    const arriving = reports.filter(({ type }) => type === 'inbound-rtp');
    return Math.max(0, ...arriving.map(({ totalAudioEnergy }) => totalAudioEnergy ?? 0));
  });

/** Like some browsers, the page refuses the next sound that doesn't begin with a tap. */
export const holdBackSound = (page: Page) =>
  page.evaluate(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = async () => {
      HTMLMediaElement.prototype.play = play;
      throw new DOMException('', 'NotAllowedError');
    };
  });

/** Voices of others that the app keeps from the doctor's ear */
export const silencedOn = async (page: Page) =>
  (await connectionsOn(page)).evaluate((connections) => {
    const receivers = connections.flatMap((connection) => connection.getReceivers());
    return receivers.filter(
      ({ track }) => track.kind === 'audio' && track.readyState === 'live' && !track.enabled,
    ).length;
  });

export const connectionsOf = async (page: Page) =>
  (await connectionsOn(page)).evaluate(({ length }) => length);

/** Cameras and microphones that run; what comes from others belongs to no group of devices. */
export const openDevicesOf = (page: Page) =>
  onObjects<number>(
    page,
    'MediaStreamTrack.prototype',
    `function () {
      return this.filter((track) => track.readyState === 'live' && track.getSettings().groupId).length;
    }`,
  );
