import { onCircleRemoved } from '../circles/circles.ts';
import { circleFor } from '../circles/rights.ts';
import { now } from '../clock.ts';
import { addressOf, type Call, matches, pageOf, type Requests, refusal } from '../router.ts';
import { commentRequests } from './commentRequests.ts';
import { type PostRecord, posts, postsIn, removePost, tagCalled, tags, tagsIn } from './posts.ts';
import { isKnownAuthor, own, postFor } from './rights.ts';
import './samples.ts';
import { removeMedia, sentMedia, storeMedia } from './sentMedia.ts';
import { viewOfPost, viewOfTag } from './views.ts';

onCircleRemoved((circleId) => {
  for (const post of postsIn(circleId)) removePost(post);
  for (const tag of tagsIn(circleId)) tags.remove(tag);
});

const idsIn = (text: string | null) => (text ? text.split(',').map(Number) : undefined);

const postList = (call: Call) => {
  const { query, account } = call;
  const { id } = circleFor(call, query.get('circle_id'), 'isMember');
  const wanted = idsIn(query.get('tag_id'));
  const authors = idsIn(query.get('created_by'));
  const isFound = (post: PostRecord) =>
    matches(query.get('keyword'), post.title, post.description) &&
    (query.get('is_bookmark') !== '1' || post.savedBy.has(account.id)) &&
    (!wanted || post.tags.some((tag) => wanted.includes(tag))) &&
    (!authors || (authors.includes(post.userId) && isKnownAuthor(call, post)));
  return pageOf(postsIn(id).filter(isFound).map(viewOfPost(call)), query);
};

const contentOf = (call: Call, circleId: number) => {
  const { title, description, tags: chosen, is_incognito } = call.body;
  const labels = [...new Set<number>((chosen ?? []).map(Number))]
    .flatMap((id) => tags.byId(id) ?? [])
    .filter((tag) => tag.circle_id === circleId);
  const media = sentMedia(call);
  if (!title && !description && !media.length)
    throw refusal(422, { message: 'Bài viết không có nội dung.' });
  return {
    title: title ?? null,
    description: description ?? null,
    media,
    tags: labels.map(({ id }) => id),
    is_incognito,
  };
};

const createPost = (call: Call) => {
  const { id: circle_id } = circleFor(call, call.body.circle_id, 'isMember');
  const post = posts.add({
    circle_id,
    userId: call.account.id,
    createdAt: now(),
    voters: new Set<number>(),
    savedBy: new Set<number>(),
    ...contentOf(call, circle_id),
  });
  return viewOfPost(call)(post);
};

const createTag = (call: Call) => {
  const { id } = circleFor(call, call.body.circle_id, 'isMember');
  const title = call.body.title?.trim();
  if (!title) throw refusal(422, { message: 'Nhãn chưa có tên.' });
  return viewOfTag(tagCalled(id, title));
};

export const forumRequests: Requests = {
  ...commentRequests,
  'GET api/go/circle/qa/topic': postList,
  'GET api/go/circle/qa/topic/:id': (call) => viewOfPost(call)(postFor(call, call.params.id)),
  'POST api/go/circle/qa/topic': createPost,
  'PUT api/go/circle/qa/topic/:id': (call) => {
    const post = own(call, postFor(call, call.params.id));
    const content = contentOf(call, post.circle_id);
    removeMedia(post, content.media);
    return viewOfPost(call)(Object.assign(post, content));
  },
  'DELETE api/go/circle/qa/topic/:id': (call) => {
    removePost(own(call, postFor(call, call.params.id)));
    return {};
  },
  'POST api/go/circle/qa/bookmark': (call) => {
    postFor(call, call.body.circle_topic_id).savedBy.add(call.account.id);
    return {};
  },
  'DELETE api/go/circle/qa/bookmark/:id': (call) => {
    postFor(call, call.params.id).savedBy.delete(call.account.id);
    return {};
  },
  'POST api/go/circle/qa/vote': (call) => {
    postFor(call, call.body.type_able_id).voters.add(call.account.id);
    return {};
  },
  'DELETE api/go/circle/qa/vote/:id': (call) => {
    postFor(call, call.params.id).voters.delete(call.account.id);
    return {};
  },
  'GET api/go/circle/qa/tag': (call) => {
    const { id } = circleFor(call, call.query.get('circle_id'), 'isMember');
    const found = tagsIn(id).filter(({ title }) => matches(call.query.get('keyword'), title));
    return pageOf(found.map(viewOfTag), call.query);
  },
  'POST api/go/circle/qa/tag': createTag,
  'POST api/go/core/files/requestUpload': async ({ account, files, request }) => {
    if (!files.file) throw refusal(422, { message: 'Không có tệp nào.' });
    const path = await storeMedia(files.file, account);
    return { fileUrl: addressOf(request, `storage/${path}`) };
  },
};
