import { circleFor, rightsIn } from '../circles/rights.ts';
import { type Call, refusal } from '../router.ts';
import { comments } from './comments.ts';
import { ANONYMOUS, type PostRecord, posts } from './posts.ts';

type GivenId = number | string | undefined;

const foreign = () => refusal(403, { message: 'Chỉ người viết mới có thể làm việc này.' });

/** A post of a circle that the asking doctor is in */
export const postFor = (call: Call, id: GivenId) => {
  const post = posts.get(id);
  circleFor(call, post.circle_id, 'isMember');
  return post;
};

export const commentFor = (call: Call, id: GivenId) => {
  const comment = comments.get(id);
  postFor(call, comment.circle_topic_id);
  return comment;
};

/** Only who wrote it changes it or takes it away. */
export const own = <Written extends { userId: number }>({ account }: Call, item: Written) => {
  if (item.userId !== account.id) throw foreign();
  return item;
};

/** Whether the asking doctor may know who wrote a post. */
export const isKnownAuthor = ({ account }: Call, { circle_id, userId, is_incognito }: PostRecord) =>
  is_incognito !== ANONYMOUS ||
  userId === account.id ||
  rightsIn(circle_id, account.id).seesAuthors;
