import type { CircleTag, CircleTopic, CircleTopicMedia } from '../../src/api/records/forum.ts';
import { Table } from '../Table.ts';
import { removeCommentsOf } from './comments.ts';
import { removeMedia } from './sentMedia.ts';

/** A post as it is stored; the author, the voters and those who saved it are accounts. */
export type PostRecord = Pick<
  CircleTopic,
  'id' | 'circle_id' | 'title' | 'description' | 'is_incognito'
> & {
  userId: number;
  media: CircleTopicMedia[];
  tags: number[];
  createdAt: Date;
  voters: Set<number>;
  savedBy: Set<number>;
};

export const ANONYMOUS = 2;

export const posts = new Table<PostRecord>(31_001, 'Bài viết không còn tồn tại.');
export const tags = new Table<CircleTag & { circle_id: number }>(32_001);

export const postsIn = (circleId: number) =>
  posts.rows
    .filter(({ circle_id }) => circle_id === circleId)
    .sort((a, b) => +b.createdAt - +a.createdAt || b.id - a.id);

/** The newest first */
export const tagsIn = (circleId: number) =>
  tags.rows.filter(({ circle_id }) => circle_id === circleId).reverse();

export const removePost = (post: PostRecord) => {
  removeCommentsOf(post.id);
  removeMedia(post);
  posts.remove(post);
};

/** Finds or creates a label: a circle has no two with the same title. */
export const tagCalled = (circle_id: number, title: string) =>
  tagsIn(circle_id).find((tag) => tag.title.toLowerCase() === title.toLowerCase()) ??
  tags.add({ circle_id, title });
