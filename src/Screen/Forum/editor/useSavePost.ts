import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { CircleTopic } from '../../../api/records/forum';
import type { GivenId, Id } from '../../../api/records/values';
import { isStoredSince, useSendOnce } from '../../../api/useSendOnce';
import { useSession } from '../../../session/useSession';
import { type Media, useUploads } from '../media';
import { forumKeys } from '../queries';
import { ANONYMOUS, NAMED, plainTextOf, type TopicOption } from '../records';

export type PostEntries = {
  title: string;
  description: string;
  tags: TopicOption[];
  media: Media[];
  isIncognito: boolean;
};

export const entriesOf = (post?: CircleTopic): PostEntries => ({
  title: post?.title ?? '',
  description: plainTextOf(post?.description ?? null),
  tags: (post?.circle_topic_tags ?? []).map(({ circle_tag: { id, title } }) => ({
    ...{ title, value: id },
  })),
  media: post?.circle_topic_media ?? [],
  // Whoever doesn't say otherwise stays anonymous.
  isIncognito: post?.is_incognito !== NAMED,
});

const filled = <Value extends string | unknown[]>(value: Value) => (value.length ? value : null);

const withoutNulls = <Body extends object>(body: Body) =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null)) as {
    [Field in keyof Body]: NonNullable<Body[Field]>;
  };

/** Done when the server has the post with all its files. */
export const useSavePost = (circle_id: GivenId, postId: Id | undefined) => {
  const cache = useQueryClient();
  const userId = useSession()?.userID;
  const uploaded = useUploads();

  const bodyOf = async ({ title, description, tags, media, isIncognito }: PostEntries) =>
    ({
      circle_id,
      is_incognito: isIncognito ? ANONYMOUS : NAMED,
      title: filled(title.trim()),
      description: filled(description.trim()),
      tags: filled(tags.map(({ value }) => value)),
      media: filled(await uploaded(media)),
    }) as const;

  const createOnce = useSendOnce<PostEntries, CircleTopic>({
    send: async (entries) => backEnd().createCircleTopic(withoutNulls(await bodyOf(entries))),
    find: async ({ title, description }, since) => {
      const newest = { circle_id, page_num: 1, page_size: 10 };
      const { data } = await backEnd().getCircleTopicList(newest);
      return data?.find(
        (post) =>
          post.user?.id === userId &&
          (post.title ?? '') === title.trim() &&
          (post.description ?? '') === description.trim() &&
          isStoredSince(post.created_at, since),
      );
    },
  });

  return async (entries: PostEntries) => {
    const { id } = postId
      ? await backEnd().editCircleTopic(postId, await bodyOf(entries))
      : await createOnce(entries);
    if (!id) throw new Error('The post has no number');
    for (const queryKey of [
      forumKeys.posts(circle_id),
      forumKeys.savedPosts(circle_id),
      forumKeys.post(id),
    ])
      void cache.invalidateQueries({ queryKey });
  };
};
