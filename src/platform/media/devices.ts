import { captureMedia } from './captureMedia';
import { freeTrack } from './webrtc';

type Kind = 'audio' | 'video';
type Capture = { users: number; track: Promise<MediaStreamTrack | undefined> };

/** A camera or a microphone in use. `track` is nothing where there is none or the user refuses it. */
export type Device = { track: Promise<MediaStreamTrack | undefined>; close(): void };

/** Open devices, shared by all rooms and previews, since a phone can open its camera only once */
const captures = new Map<Kind, Capture>();

export const openDevice = (kind: Kind): Device => {
  const known = captures.get(kind);
  const capture = known ?? { users: 0, track: captureSoon(kind) };
  captures.set(kind, capture);
  capture.users += 1;
  let isOpen = true;
  return {
    track: capture.track,
    close() {
      if (!isOpen) return;
      isOpen = false;
      capture.users -= 1;
      // Android's question takes the app from the front, and a camera rests there. Back from it, the
      // doctor gets the answer that he has just given, not the next question.
      capture.track.then((track) => {
        if (capture.users > 0 || captures.get(kind) !== capture) return;
        captures.delete(kind);
        if (track) freeTrack(track);
      });
    },
  };
};

/**
 * Devices requested in the same moment are opened together, so that the user gets one question for
 * both.
 */
let next: { kinds: Set<Kind>; tracks: Promise<MediaStreamTrack[]> } | undefined;

const captureSoon = async (kind: Kind) => {
  next ??= { kinds: new Set(), tracks: Promise.resolve().then(captureNext) };
  next.kinds.add(kind);
  return (await next.tracks).find((track) => track.kind === kind);
};

const captureNext = async () => {
  const kinds = [...(next?.kinds ?? [])];
  next = undefined;
  const tracks = await captureTracks(kinds);
  // If either device is missing, a browser refuses both, so try each by itself.
  if (tracks.length > 0 || kinds.length < 2) return tracks;
  return (await Promise.all(kinds.map((kind) => captureTracks([kind])))).flat();
};

const captureTracks = async (kinds: Kind[]) => {
  const stream = await captureMedia({
    audio: kinds.includes('audio'),
    video: kinds.includes('video') && { facingMode: 'user' },
  });
  return stream?.getTracks() ?? [];
};
