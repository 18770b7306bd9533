import type { CircleTopic, CircleTopicMedia } from '../../api/records/forum';
import type { Id } from '../../api/records/values';
import { videoExtRegex } from '../../utils/files/fileTypes';
import { toggled } from '../../utils/toggled';

export const NAMED = 1;
export const ANONYMOUS = 2;

export const isAnonymous = ({ is_incognito }: Pick<CircleTopic, 'is_incognito'>) =>
  is_incognito === ANONYMOUS;

/**
 * The author to show for a post. The server sends the author of an anonymous post to those who may
 * know him, so everything that draws a post must ask here: without `isRevealed`, his name stays
 * hidden.
 */
export const authorOf = (post: Pick<CircleTopic, 'is_incognito' | 'user'>, isRevealed = false) =>
  isAnonymous(post) && !isRevealed ? undefined : post.user;

/** Whether this is the doctor himself: only the author changes or deletes a post or a comment. */
export const isAuthor = (author: { id: Id } | null | undefined, userId: Id | undefined) =>
  !!author && author.id === userId;

/** An anonymous post names its author to himself and to the circle's admins, if they wish. */
export const mayReveal = (
  post: Pick<CircleTopic, 'is_incognito' | 'user'>,
  userId: Id | undefined,
  rights?: { seesAuthors: boolean },
) => isAnonymous(post) && !!post.user && (isAuthor(post.user, userId) || !!rights?.seesAuthors);

/** When the list is filtered by author, an anonymous post would reveal who wrote it. */
export const tellsNoAuthor = (
  post: Pick<CircleTopic, 'is_incognito' | 'user'>,
  userId: Id | undefined,
) => !isAnonymous(post) || isAuthor(post.user, userId);

/** A chosen label or author */
export type TopicOption = { title: string; value: Id };

export type TopicFilter = { users: TopicOption[]; tags: TopicOption[] };

export const noFilter: TopicFilter = { users: [], tags: [] };

export const sizeOf = ({ users, tags }: TopicFilter) => users.length + tags.length;

export const idsOf = (options: TopicOption[]) => options.map(({ value }) => value).join(',');

export const toggledOption = (options: TopicOption[], option: TopicOption) =>
  toggled(options, option, ({ value }) => value);

export const isFilm = (address: string) => videoExtRegex.test(address);

/**
 * The name under which a video is uploaded. Its own name may reveal whose it is, and without an
 * extension it wouldn't be recognised as a video.
 */
export const filmName = (name: string, type: string) =>
  `film.${(name.match(videoExtRegex) ?? type.match(videoExtRegex) ?? ['mp4'])[0].toLowerCase()}`;

/** Compares the addresses, which are unique for each upload. */
export const hasSameFiles = (
  stored: CircleTopicMedia[] | null | undefined,
  sent: CircleTopicMedia[] | null,
) => {
  const addressesOf = (media: CircleTopicMedia[] | null | undefined) =>
    (media ?? [])
      .map(({ file_url }) => file_url)
      .sort()
      .join();
  return addressesOf(stored) === addressesOf(sent);
};

/** Without labels that are gone */
export const tagsOf = ({ circle_topic_tags }: Pick<CircleTopic, 'circle_topic_tags'>) =>
  (circle_topic_tags ?? []).flatMap(({ circle_tag }) => circle_tag ?? []);

export const filesOf = (media: CircleTopicMedia[] | null | undefined) =>
  (Array.isArray(media) ? media : []).flatMap(({ file_url }) => (file_url ? [file_url] : []));

/** A post has one film or photos. */
export const splitMedia = (
  media: CircleTopicMedia[] | null | undefined,
): { film?: string; photos: string[] } => {
  const files = filesOf(media);
  const [first] = files;
  return first && isFilm(first) ? { film: first, photos: [] } : { photos: files };
};

/** A missing or negative count is 0. */
export const countOf = (count: number | null | undefined) => Math.max(count ?? 0, 0);
