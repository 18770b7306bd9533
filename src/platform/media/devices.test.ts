/*
 * Checks that openDevice shares one capture per kind and gives it up only after its last user has
 * closed. The mocked captureMedia hands out cameras that count how often they are freed, and the
 * mocked freeTrack passes each call on to them.
 */
import { captureMedia } from './captureMedia';
import { openDevice } from './devices';

jest.mock('./captureMedia', () => ({ captureMedia: jest.fn() }));
jest.mock('./webrtc', () => ({ freeTrack: (track: { free(): void }) => track.free() }));

/**
 * Gives pending promise callbacks their turn, since close() frees a track in a `then`.
 */
const settled = () => new Promise(setImmediate);

test('a camera is opened once for all who show it, and freed by the last of them, even unseen', async () => {
  const cameras: { kind: string; free: jest.Mock }[] = [];
  jest.mocked(captureMedia).mockImplementation(async () => {
    const camera = { kind: 'video', free: jest.fn() };
    cameras.push(camera);
    return { getTracks: () => [camera] } as unknown as MediaStream;
  });
  const freed = () => cameras.map(({ free }) => free.mock.calls.length);

  const preview = openDevice('video');
  const room = openDevice('video');
  expect(await room.track).toBe(await preview.track);
  preview.close();
  // Must count once: of 2 users 1 is left. Counted twice, it would leave 0 and free the camera
  // that the room still shows.
  preview.close();
  await settled();
  expect(freed()).toEqual([0]);
  room.close();
  await settled();
  expect(freed()).toEqual([1]);
  // Closes before the track has arrived, so it has to be freed on arrival.
  openDevice('video').close();
  await settled();
  expect(freed()).toEqual([1, 1]);
});

test('who comes back from the question for the camera isn’t asked again', async () => {
  let answer = () => {};
  const question = new Promise<undefined>((resolve) => {
    answer = () => resolve(undefined);
  });
  const ask = jest.mocked(captureMedia).mockReset().mockReturnValue(question);
  const asked = openDevice('video');
  await settled();
  asked.close();
  // Joins before the answer, so there is 1 user again when the closing callback runs, and the
  // capture stays.
  const back = openDevice('video');
  answer();
  expect(await back.track).toBeUndefined();
  expect(ask).toHaveBeenCalledTimes(1);
  back.close();
});
