import type { Sound, SoundOutput } from './openSound';

/** A browser has one way out for all sound, and the user chooses it there. */
export const audioRoute = {
  hasEarpiece: false,
  open(_sound: Sound) {},
  findOutputs: async (): Promise<{ all: SoundOutput[]; current?: SoundOutput }> => ({
    all: ['SPEAKER_PHONE'],
  }),
  release() {},
  activate() {},
  deactivate() {},
};
