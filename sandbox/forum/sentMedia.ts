import type { CircleTopicMedia } from '../../src/api/records/forum.ts';
import { videoExtRegex } from '../../src/utils/files/fileTypes.ts';
import { HEAVIEST_PICTURE } from '../papers/pictures.ts';
import { type Call, refusal } from '../router.ts';
import { removeFile, storeFile } from '../storage.ts';

/** Who has uploaded what, by its stored path */
const senders = new Map<string, number>();

const isFilm = (address: string) => videoExtRegex.test(address);

/** In bytes: phones load both as soon as they are in sight, and whatever is no film counts as a photo. */
const HEAVIEST = { film: 16_000_000, photo: HEAVIEST_PICTURE };

export const storeMedia = async (file: File, { id }: Call['account']) => {
  if (file.size > HEAVIEST[isFilm(file.name) ? 'film' : 'photo'])
    throw refusal(422, { message: 'Tệp quá nặng.' });
  const path = await storeFile(file, 'circle-qa');
  senders.set(path, id);
  return path;
};

const pathsIn = (media: CircleTopicMedia[]) =>
  media.map(({ file_url }) => file_url.replace(/^.*?\/?storage\//, ''));

/**
 * Of what is deleted or changed: whoever knows their addresses would still open them. Nobody takes away
 * a colleague's by naming it in a post of his own.
 */
export const removeMedia = (
  { userId, media = [] }: { userId: number; media?: CircleTopicMedia[] },
  kept: CircleTopicMedia[] = [],
) => {
  const needed = pathsIn(kept);
  for (const path of pathsIn(media))
    if (senders.get(path) === userId && !needed.includes(path)) removeFile(path);
};

/** Other files of this server may have any size, and phones load these as soon as they are in sight. */
const UPLOADED = /^(https?:\/\/[^/?#]+\/)?storage\/circle-qa\/[\w.-]+$/;

/** The files of a post or comment. Anything else in their place would end the forum for all others. */
export const sentMedia = ({ body }: Call): CircleTopicMedia[] => {
  const media = body.media ?? [];
  const isList = Array.isArray(media) && media.every((file) => UPLOADED.test(file?.file_url));
  // Behind the first, a film would count as a photo, too.
  const isMixed = isList && media.slice(1).some(({ file_url }) => isFilm(file_url));
  if (!isList || isMixed) throw refusal(422, { message: 'Tệp đính kèm không hợp lệ.' });
  return media;
};
