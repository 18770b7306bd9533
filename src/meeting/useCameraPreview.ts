/*
 * Opens the camera while `isOn` is true and shelves its stream under `PREVIEW`; switching off or
 * unmounting empties that place and closes the device.
 */
import { useEffect, useState } from 'react';
import { openDevice } from '../platform/media/devices';
import { MediaStream } from '../platform/media/webrtc';
import { MediaShelf } from '../platform/videoRooms/MediaShelf';

export const PREVIEW = 'preview';

/** The doctor's own camera before he goes in, for `TrackView`. */
export const useCameraPreview = (isOn: boolean) => {
  const [media] = useState(() => new MediaShelf());
  useEffect(() => {
    if (!isOn) return;
    const device = openDevice('video');
    let isOpen = true;
    device.track.then((track) => {
      // The track may arrive after the cleanup, which would otherwise find its emptied place
      // filled again.
      if (track && isOpen) media.put(PREVIEW, new MediaStream([track]));
    });
    return () => {
      isOpen = false;
      media.put(PREVIEW);
      device.close();
    };
  }, [isOn, media]);
  return media;
};
