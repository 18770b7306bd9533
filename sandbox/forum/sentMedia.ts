import type { CircleTopicMedia } from '../../src/api/records/forum.ts';
import { type Call, refusal } from '../router.ts';

/** The files of a post or comment. Anything else in their place would end the forum for all others. */
export const sentMedia = ({ body }: Call): CircleTopicMedia[] => {
  const media = body.media ?? [];
  const isList = Array.isArray(media) && media.every((file) => typeof file?.file_url === 'string');
  if (!isList) throw refusal(422, { message: 'Tệp đính kèm không hợp lệ.' });
  return media;
};
