import type { CircleTopic } from '../../src/api/records/forum.ts';
import { userInfoOf } from '../circles/views.ts';
import { Table } from '../Table.ts';

/** A post as it is stored; the author is an account. */
export type PostRecord = Pick<
  CircleTopic,
  'id' | 'circle_id' | 'title' | 'description' | 'is_incognito'
> & { userId: number; createdAt: Date };

export const posts = new Table<PostRecord>(31_001);

export const postsIn = (circleId: number) =>
  posts.rows
    .filter(({ circle_id }) => circle_id === circleId)
    .sort((a, b) => +b.createdAt - +a.createdAt);

export const viewOfPost = ({ userId, createdAt, ...post }: PostRecord): CircleTopic => {
  const { name = '', avatar } = userInfoOf(userId) ?? {};
  return {
    ...post,
    user: { id: userId, name, avatar },
    created_at: createdAt.toISOString(),
    ...{ circle_topic_media: [], circle_topic_tags: [], comment_count: 0 },
    ...{ is_voted: false, vote_count: 0, is_bookmarked: false },
  };
};
