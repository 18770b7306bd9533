import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { captureMedia, releaseMedia } from '../../platform/media/captureMedia';
import { wait } from '../../utils/wait';
import { findQrCode } from './findQrCode';
import type { QrCameraProps } from './qrCameraProps';

/** Of several cameras, the one that looks away from the user. */
const CAMERA = { video: { facingMode: 'environment', width: { ideal: 1280 } } };

const PAUSE = 200;

export const QrCamera = ({ onRead, onRefused }: QrCameraProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const read = useEffectEvent(onRead);
  const refuse = useEffectEvent(onRefused);

  useEffect(() => {
    let isOpen = true;
    let stream: MediaStream | undefined;

    const look = async (picture: HTMLVideoElement) => {
      while (isOpen) {
        // On a bad line the decoder may only load at a later try.
        const text = picture.videoWidth && (await findQrCode(picture).catch(() => undefined));
        if (isOpen && text) read(text);
        await wait(PAUSE);
      }
    };

    const open = async () => {
      stream = await captureMedia(CAMERA);
      // The doctor may have gone on while the browser asked him.
      if (!isOpen) return releaseMedia(stream);
      if (!stream || !video.current) return refuse();
      video.current.srcObject = stream;
      return look(video.current);
    };
    open().catch(() => isOpen && refuse());

    return () => {
      isOpen = false;
      releaseMedia(stream);
    };
  }, []);

  return <video ref={video} autoPlay muted playsInline style={filling} />;
};

const filling: CSSProperties = {
  height: '100%',
  inset: 0,
  objectFit: 'cover',
  position: 'absolute',
  width: '100%',
};
