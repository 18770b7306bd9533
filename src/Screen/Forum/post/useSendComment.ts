import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { CircleTopicComment } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import { isStoredSince, useSendOnce } from '../../../api/useSendOnce';
import { useSession } from '../../../session/useSession';
import { type Media, useUploads } from '../media';
import { commentsPage, forumKeys, repliesTo } from '../queries';
import { NAMED } from '../records';

export type Entries = { content: string; photo: Media | null };
type Target = { replyTo?: CircleTopicComment; edited?: CircleTopicComment };

/** Comments are never anonymous. */
const FORM = { is_incognito: NAMED, type: 2 } as const;

/** Reads anew what a change of a comment shows in: itself, its number above, and the post. */
export const useCommentRefresh = (postId: Id) => {
  const cache = useQueryClient();
  return ({ parent_id }: Pick<CircleTopicComment, 'parent_id'>, above?: CircleTopicComment) => {
    const keys = [forumKeys.comments(postId), forumKeys.post(postId)];
    if (parent_id) keys.push(forumKeys.replies(parent_id));
    if (above?.parent_id) keys.push(forumKeys.replies(above.parent_id));
    return Promise.all(keys.map((queryKey) => cache.invalidateQueries({ queryKey })));
  };
};

export const useSendComment = (postId: Id, { replyTo, edited }: Target) => {
  const userId = useSession()?.userID;
  const refresh = useCommentRefresh(postId);
  const uploaded = useUploads();
  const mediaOf = async ({ photo }: Entries) => (photo ? uploaded([photo]) : []);

  const createOnce = useSendOnce<Entries & { parent_id: Id }, CircleTopicComment>({
    send: async ({ parent_id, ...entries }) => {
      const media = await mediaOf(entries);
      return backEnd().createCircleTopicComment({
        ...{ circle_topic_id: postId, parent_id, content: entries.content, ...FORM },
        ...(media.length > 0 && { media }),
      });
    },
    find: async ({ parent_id, content, photo }, since) => {
      const known = parent_id
        ? await repliesTo(postId, parent_id)
        : ((await commentsPage(postId, 1)).data ?? []);
      return known.find(
        (comment) =>
          comment.created_by_infor?.id === userId &&
          comment.content === content &&
          !!comment.circle_topic_comment_media?.length === !!photo &&
          isStoredSince(comment.created_at, since),
      );
    },
  });

  return async ({ content, photo }: Entries) => {
    const entries = { content: content.trim(), photo };
    const parent_id = edited?.parent_id ?? replyTo?.id ?? 0;
    if (edited) {
      const media = await mediaOf(entries);
      const change = { content: entries.content, media: media.length ? media : null, ...FORM };
      await backEnd().editCircleTopicComment(edited.id, change);
    } else await createOnce({ ...entries, parent_id });
    void refresh({ parent_id }, replyTo);
  };
};
