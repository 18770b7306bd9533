import { withTimeout } from '../../../utils/withTimeout';

const PATIENCE = 2000;

/** Of a sound or film on this phone, in seconds; nothing when that can't be told */
export const lengthOf = async (uri: string) => {
  const { createVideoPlayer } = await import('expo-video');
  const player = createVideoPlayer(uri);
  const loaded = new Promise<number>((resolve, reject) => {
    player.addListener('sourceLoad', ({ duration }) => resolve(duration));
    player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
  });
  return withTimeout(PATIENCE, loaded)
    .catch(() => undefined)
    .finally(() => player.release());
};
