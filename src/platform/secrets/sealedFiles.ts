import { type File, FileMode } from 'expo-file-system';
import { openSealer } from './sealer';

/** A film as a whole would take more memory than some phones have. */
const PART = 1_048_576;

const convert = async (
  source: File,
  target: File,
  length: number,
  change: (part: Uint8Array) => Uint8Array,
) => {
  target.create({ intermediates: true, overwrite: true });
  const from = source.open(FileMode.ReadOnly);
  const to = target.open(FileMode.WriteOnly);
  try {
    for (;;) {
      const part = await from.readBytes(length);
      if (part.length === 0) return;
      await to.writeBytes(change(part));
    }
  } finally {
    from.close();
    to.close();
  }
};

/** Writes a copy that only this phone can read. */
export const sealFile = async (file: File, sealed: File) => {
  const { seal } = await openSealer();
  await convert(file, sealed, PART, seal);
};

export const unsealFile = async (sealed: File, file: File) => {
  const { unseal, sealLength } = await openSealer();
  await convert(sealed, file, PART + sealLength, unseal);
};
