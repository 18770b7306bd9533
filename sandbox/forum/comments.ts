import type { CircleTopicComment } from '../../src/api/records/forum.ts';
import { Table } from '../Table.ts';
import { removeMedia } from './sentMedia.ts';

export type CommentRecord = Pick<
  CircleTopicComment,
  'id' | 'circle_topic_id' | 'parent_id' | 'content'
> & {
  userId: number;
  media: CircleTopicComment['circle_topic_comment_media'];
  createdAt: Date;
  voters: Set<number>;
};

export const comments = new Table<CommentRecord>(33_001, 'Bình luận không còn tồn tại.');

export const commentsOf = (postId: number, parentId = 0) =>
  comments.rows.filter(
    ({ circle_topic_id, parent_id }) => circle_topic_id === postId && parent_id === parentId,
  );

/** With everything that was answered to it, however long others have made the chain of answers */
export const removeComment = (comment: CommentRecord) => {
  const answers = Map.groupBy(comments.rows, ({ parent_id }) => parent_id);
  const gone = new Set([comment]);
  for (const one of gone) {
    for (const answer of answers.get(one.id) ?? []) gone.add(answer);
    comments.remove(one);
    removeMedia(one);
  }
};

export const removeCommentsOf = (postId: number) => {
  for (const comment of commentsOf(postId)) removeComment(comment);
};
