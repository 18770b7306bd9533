import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { until } from './app.ts';
import { onObjects } from './appObjects.ts';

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
export const voiceOn = (page: Page) =>
  onObjects<number>(
    page,
    'RTCPeerConnection.prototype',
    `async function () {
      const stats = await Promise.all(this.map((connection) => connection.getStats()));
      return Math.max(0, ...stats.flatMap((reports) =>
        [...reports.values()].map(({ totalAudioEnergy }) => totalAudioEnergy ?? 0)));
    }`,
  );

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
export const silencedOn = (page: Page) =>
  onObjects<number>(
    page,
    'MediaStreamTrack.prototype',
    `function () {
      return this.filter(({ kind, readyState, enabled }) =>
        kind === 'audio' && readyState === 'live' && !enabled).length;
    }`,
  );

export const connectionsOf = (page: Page) =>
  onObjects<number>(
    page,
    'RTCPeerConnection.prototype',
    `function () {
      return this.filter(({ connectionState }) => connectionState === 'connected').length;
    }`,
  );

/** Cameras and microphones that run; what comes from others belongs to no group of devices. */
export const openDevicesOf = (page: Page) =>
  onObjects<number>(
    page,
    'MediaStreamTrack.prototype',
    `function () {
      return this.filter((track) => track.readyState === 'live' && track.getSettings().groupId).length;
    }`,
  );
