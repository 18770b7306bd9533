import { plausibleLength } from '../../../utils/plausible';
import { withTimeout } from '../../../utils/withTimeout';

/** Safari loads nothing by itself on a phone that saves power; the file mustn't wait for it. */
const PATIENCE = 2000;

/** Of a chosen sound or film, in seconds; nothing when the browser can't tell */
export const lengthOf = (uri: string) => {
  const loaded = new Promise<number | undefined>((resolve) => {
    const media = document.createElement('video');
    const tell = () => resolve(plausibleLength(media.duration));
    Object.assign(media, { preload: 'metadata', onloadedmetadata: tell, onerror: tell, src: uri });
  });
  return withTimeout(PATIENCE, loaded).catch(() => undefined);
};
