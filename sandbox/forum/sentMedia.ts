import type { CircleTopicMedia } from '../../src/api/records/forum.ts';
import { type Call, refusal } from '../router.ts';
import { removeFile, storeFile } from '../storage.ts';

/** Who has uploaded what, by its stored path */
const senders = new Map<string, number>();

export const storeMedia = async (file: File, { id }: Call['account']) => {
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
  if (!isList) throw refusal(422, { message: 'Tệp đính kèm không hợp lệ.' });
  return media;
};
