import { onCircleRemoved } from '../circles/circles.ts';
import { circleFor } from '../circles/rights.ts';
import { matches, pageOf, type Requests } from '../router.ts';
import { posts, postsIn, viewOfPost } from './posts.ts';
import './samples.ts';

onCircleRemoved((circleId) => {
  for (const post of postsIn(circleId)) posts.remove(post);
});

export const forumRequests: Requests = {
  'GET api/go/circle/qa/topic': (call) => {
    const { id } = circleFor(call, call.query.get('circle_id'), 'isMember');
    const found = postsIn(id).filter(({ title, description }) =>
      matches(call.query.get('keyword'), title, description),
    );
    return pageOf(found.map(viewOfPost), call.query);
  },
};
