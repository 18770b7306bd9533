/*
 * Holds the forum's query keys together with the functions and hooks that read posts, comments,
 * replies, tags and authors or delete posts and comments. The keys in `forumKeys` consist of a
 * name and a numeric id; keywords and filters are appended, so matching by the short key also
 * reaches the searches below it. Lists of posts and comments and the single post hand their
 * failures to `useRefusedMember`, which knows the circle. Some reads, such as `commentsPage` and
 * `repliesTo`, are plain functions, so they can be used outside a query too.
 */
import { backEnd } from '../../api/backEnd';
import { deleteMarked, useIsBeingDeleted } from '../../api/deletion';
import { usePages } from '../../api/pages';
import type { CircleTopic, CircleTopicComment } from '../../api/records/forum';
import type { GivenId, Id } from '../../api/records/values';
import { reload } from '../../api/reload';
import { unlessGone } from '../../api/unlessGone';
import { useFormQuery } from '../../api/useFormQuery';
import { useScreenQuery } from '../../api/useScreenQuery';
import { useSession } from '../../session/useSession';
import { circleKeys, useRefusedMember } from '../Circle/queries';
import { CircleMemberRole, CircleMemberStatus } from '../Circle/records';
import { idsOf, type TopicFilter, tellsNoAuthor } from './records';

/** Ids from pushes and links are strings, so convert them. */
const keyOf = (name: string) => (id: GivenId | undefined) => [name, Number(id)];

/**
 * A post opened with '12' from a link and with 12 from the list shares the key
 * ['circle-topic-detail', 12]. An undefined id becomes NaN; `postQuery` is disabled in that case.
 */
export const forumKeys = {
  posts: keyOf('QA_topic_list'),
  savedPosts: keyOf('QA_bookmark_topic_list'),
  post: keyOf('circle-topic-detail'),
  comments: keyOf('QA-comments'),
  replies: keyOf('children-comment-circle-topic'),
  tags: keyOf('QA_tag_list'),
  creators: keyOf('QA_user_filter'),
};

/** The queries that show posts beside others of their circle */
export const keysOfLists = (circle_id: GivenId) => [
  forumKeys.posts(circle_id),
  forumKeys.savedPosts(circle_id),
  circleKeys.newestPost(circle_id),
];

/** The queries that show a post */
export const keysOfPost = ({ id, circle_id }: { id: Id; circle_id: GivenId }) => [
  ...keysOfLists(circle_id),
  forumKeys.post(id),
];

/**
 * Needs the circle as well as the post, because the lists of the circle are reloaded along with
 * the post's own query.
 */
export const reloadPost = (post: Parameters<typeof keysOfPost>[0]) => reload(...keysOfPost(post));

/** The query that shows a comment */
export const keyOfComment = ({
  parent_id,
  circle_topic_id,
}: Pick<CircleTopicComment, 'parent_id' | 'circle_topic_id'>) =>
  parent_id ? forumKeys.replies(parent_id) : forumKeys.comments(circle_topic_id);

type Wanted = { keyword: string; filter: TopicFilter; areSaved: boolean };

/** The filter doesn't apply to the saved posts. */
export const usePosts = (circle_id: GivenId, { keyword, filter, areSaved }: Wanted) => {
  const userId = useSession()?.userID;
  const explain = useRefusedMember(circle_id);
  const areOfAuthors = !areSaved && filter.users.length > 0;
  // The key must contain whatever changes the answer. For saved posts the filter is left out, as a
  // change of it would only load the same list again under another key.
  return usePages({
    queryKey: areSaved
      ? [...forumKeys.savedPosts(circle_id), keyword]
      : [...forumKeys.posts(circle_id), keyword, filter],
    load: async (page_num) => {
      // The chosen options go out as one string: the tags 3 and 5 become `3,5`.
      const wanted = areSaved
        ? { is_bookmark: 1 as const }
        : { tag_id: idsOf(filter.tags), created_by: idsOf(filter.users) };
      const answer = await backEnd()
        .getCircleTopicList({ circle_id, keyword, page_num, page_size: 10, ...wanted })
        .catch(explain);
      // Anonymous posts by others are taken out only after the page has arrived, so it may be
      // shorter than requested: ten posts with three of these leave seven. The other fields of the
      // answer stay as the server sent them, and the doctor's own anonymous posts remain.
      if (!areOfAuthors) return answer;
      return {
        ...answer,
        data: answer.data?.filter((post) => tellsNoAuthor(post, userId)) ?? null,
      };
    },
  });
};

/**
 * The kind and id given here are the ones `useIsPostBeingDeleted` asks about, so the wording must
 * be the same in both. Comments have a kind of their own, which keeps post 12 and comment 12
 * apart.
 */
export const deletePost = (id: Id) =>
  deleteMarked('forum post', id, () => backEnd().deleteCircleTopic(id));

export const useIsPostBeingDeleted = (id: Id) => useIsBeingDeleted('forum post', id);

export const deleteComment = (id: Id) =>
  deleteMarked('forum comment', id, () => backEnd().deleteCircleTopicComment(id));

export const useIsCommentBeingDeleted = (id: Id) => useIsBeingDeleted('forum comment', id);

/** Null for a post that is gone. */
const postQuery = (id: GivenId | undefined) => ({
  queryKey: forumKeys.post(id),
  queryFn: () =>
    backEnd()
      .getCircleTopicDetail(id ?? '')
      .catch(unlessGone),
  enabled: !!id,
});

/** Whoever is taken out of its circle meanwhile reads so. */
export const usePost = (id: GivenId, circleId: GivenId | undefined) => {
  const { queryFn: read, ...query } = postQuery(id);
  const explain = useRefusedMember(circleId);
  // A failure has already been through `unlessGone` here, so `explain` gets only what that throws
  // on. A post that is gone is therefore an answer of null and not a refusal.
  return useScreenQuery({ ...query, queryFn: () => read().catch(explain) });
};

export const useEditedPost = (id: GivenId | undefined) => useFormQuery(postQuery(id));

/**
 * A `parent_id` of 0 asks for the comments on the post itself. Sending a comment also reads page 1
 * through this, to look for what the server has stored.
 */
export const commentsPage = (circle_topic_id: GivenId, page_num: number) =>
  backEnd().getCircleTopicCommentList({
    circle_topic_id,
    parent_id: 0,
    page_size: 10,
    page_num,
  });

/** Those on the post itself, the latest first */
export const useForumComments = ({ id, circle_id }: CircleTopic, enabled: boolean) => {
  const explain = useRefusedMember(circle_id);
  return usePages({
    queryKey: forumKeys.comments(id),
    load: (page_num) => commentsPage(id, page_num).catch(explain),
    enabled,
  });
};

/**
 * Reads a single page of up to 1000 replies, so callers get a plain list without paging. An answer
 * without data gives an empty list.
 */
export const repliesTo = async (circle_topic_id: GivenId, parent_id: Id) =>
  (
    await backEnd().getCircleTopicCommentList({
      circle_topic_id,
      parent_id,
      page_size: 1000,
      page_num: 1,
    })
  ).data ?? [];

/**
 * The id 0 stands for no comment, so the query is held back for it.
 */
export const useForumReplies = (postId: Id, commentId: Id) =>
  useScreenQuery({
    queryKey: forumKeys.replies(commentId),
    queryFn: () => repliesTo(postId, commentId),
    enabled: !!commentId,
  });

export const tagsPage = (circle_id: GivenId, keyword: string, page_num: number) =>
  backEnd().getCircleQATagList({
    circle_id,
    keyword,
    page_num,
    page_size: 10,
    sort_by: 'created_at',
    order: 'desc',
  });

/**
 * Each keyword has its own pages, all below the key of the circle's tags.
 */
export const useTags = (circle_id: GivenId, keyword: string) =>
  usePages({
    queryKey: [...forumKeys.tags(circle_id), keyword],
    load: (page_num) => tagsPage(circle_id, keyword, page_num),
  });

/** Patients can read posts, but not write any. */
const WRITERS = [CircleMemberRole.admin, CircleMemberRole.specialist].join();

/**
 * Offers only members who have joined and hold one of the two writing roles, which are sent as one
 * string separated by commas.
 */
export const useCreators = (circle_id: GivenId, keyword: string) =>
  usePages({
    queryKey: [...forumKeys.creators(circle_id), keyword],
    load: (page_num) =>
      backEnd().getCircleMembersList({
        circle_id,
        keyword,
        page_num,
        page_size: 10,
        status: CircleMemberStatus.joined,
        role: WRITERS,
      }),
  });
