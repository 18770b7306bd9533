import { now } from '../clock.ts';
import { type Call, pageOf, type Requests, refusal } from '../router.ts';
import { comments, commentsOf, removeComment } from './comments.ts';
import { commentFor, own, postFor } from './rights.ts';
import { removeMedia, sentMedia } from './sentMedia.ts';
import { viewOfComment } from './views.ts';

/** The latest comments stand first; replies read from top to bottom. */
const commentList = (call: Call) => {
  const { id } = postFor(call, call.query.get('circle_topic_id') ?? '');
  const parentId = Number(call.query.get('parent_id'));
  const found = commentsOf(id, parentId);
  return pageOf((parentId ? found : found.reverse()).map(viewOfComment(call)), call.query);
};

const contentOf = (call: Call) => {
  const content = String(call.body.content ?? '');
  const media = sentMedia(call);
  if (!content.trim() && !media.length)
    throw refusal(422, { message: 'Bình luận không có nội dung.' });
  return { content, media };
};

const addComment = (call: Call) => {
  const { account, body } = call;
  const { id: circle_topic_id } = postFor(call, body.circle_topic_id);
  const parent_id = body.parent_id ?? 0;
  if (parent_id && commentFor(call, parent_id).circle_topic_id !== circle_topic_id)
    throw refusal(422, { message: 'Bình luận thuộc về một bài viết khác.' });
  const comment = comments.add({
    circle_topic_id,
    parent_id,
    userId: account.id,
    createdAt: now(),
    voters: new Set(),
    ...contentOf(call),
  });
  return viewOfComment(call)(comment);
};

export const commentRequests: Requests = {
  'GET api/go/circle/qa/comment': commentList,
  'POST api/go/circle/qa/comment': addComment,
  'PUT api/go/circle/qa/comment/:id': (call) => {
    const comment = own(call, commentFor(call, call.params.id));
    const content = contentOf(call);
    removeMedia(comment, content.media);
    return viewOfComment(call)(Object.assign(comment, content));
  },
  'DELETE api/go/circle/qa/comment/:id': (call) => {
    removeComment(own(call, commentFor(call, call.params.id)));
    return {};
  },
  'POST api/go/circle/qa/vote_comment': (call) => {
    commentFor(call, call.body.type_able_id).voters.add(call.account.id);
    return {};
  },
  'DELETE api/go/circle/qa/vote_comment/:id': (call) => {
    commentFor(call, call.params.id).voters.delete(call.account.id);
    return {};
  },
};
