/*
 * Turns stored posts, tags and comments into the records that the app receives, as one doctor sees
 * them. The views of posts and comments take the call first and return a function for a single
 * record, so that a whole list can be mapped with it. Voters are a set of account ids, which
 * yields both the total and whether the asking doctor is among them.
 */
import type { CircleTag, CircleTopic, CircleTopicComment } from '../../src/api/records/forum.ts';
import { userInfoOf } from '../circles/views.ts';
import { type Call, withAddresses } from '../router.ts';
import { type CommentRecord, commentsOf } from './comments.ts';
import { type PostRecord, tags } from './posts.ts';
import { isKnownAuthor } from './rights.ts';

const authorOf = (userId: number) => {
  // An account without user info still gives an author, with its id, an empty name and no avatar.
  const { name = '', avatar } = userInfoOf(userId) ?? {};
  return { id: userId, name, avatar };
};

export const viewOfTag = ({ id, title }: CircleTag): CircleTag => ({ id, title });

/** The author of an anonymous post is only sent to those who may know him. */
export const viewOfPost =
  (call: Call) =>
  (post: PostRecord): CircleTopic => {
    const { account, request } = call;
    const { id, circle_id, title, description, is_incognito, voters } = post;
    // An id that `tags` doesn't know adds nothing, where a plain map would leave a hole.
    const chosen = post.tags.flatMap((tag) => tags.byId(tag) ?? []);
    // When `isKnownAuthor` says no, `user` is undefined, and JSON leaves such a key out.
    return {
      id,
      circle_id,
      title,
      description,
      is_incognito,
      user: isKnownAuthor(call, post) ? authorOf(post.userId) : undefined,
      created_at: post.createdAt.toISOString(),
      circle_topic_media: withAddresses(request, post.media),
      circle_topic_tags: chosen.map((tag) => ({ circle_tag: viewOfTag(tag) })),
      comment_count: commentsOf(id).length,
      is_voted: voters.has(account.id),
      vote_count: voters.size,
      is_bookmarked: post.savedBy.has(account.id),
    };
  };

export const viewOfComment =
  ({ account, request }: Call) =>
  (comment: CommentRecord): CircleTopicComment => {
    const { id, circle_topic_id, parent_id, content, voters } = comment;
    return {
      id,
      circle_topic_id,
      parent_id,
      content,
      created_by_infor: authorOf(comment.userId),
      created_at: comment.createdAt.toISOString(),
      circle_topic_comment_media: withAddresses(request, comment.media),
      is_voted: voters.has(account.id),
      vote_count: voters.size,
      reply_count: commentsOf(circle_topic_id, id).length,
    };
  };
