/*
 * Stores a new comment, a reply or an edit, and then has the affected queries reloaded. The
 * function returned by `useSendComment` settles the parent, uploads the photo if there is one, and
 * then either changes the edited comment or creates one through `useSendOnce`. That hook is also
 * given a way to find a comment which was stored although its answer got lost. `newestBeside`
 * serves this search as well as the merge before an edit.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import type { CircleTopicComment, CircleTopicMedia } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import type { Merge } from '../../../Components/forms/saveChanges';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useSession } from '../../../session/useSession';
import { changeItem } from '../changeItem';
import { type Media, useForumUploads } from '../media';
import { commentsPage, forumKeys, keyOfComment, reloadPost, repliesTo } from '../queries';
import { hasSameFiles, NAMED } from '../records';

type Entries = { content: string; photo: Media | null };
type Target = { replyTo?: CircleTopicComment; edited?: CircleTopicComment; draft: string };
type NewComment = { parent_id: Id; content: string; media: CircleTopicMedia[] };

/** Comments are never anonymous. */
const FORM = { is_incognito: NAMED, type: 2 } as const;

type Post = Parameters<typeof reloadPost>[0];

/**
 * Reloads what a changed comment affects: the comments beside it, the number of replies above it,
 * and the post.
 */
export const reloadComments = (
  post: Post,
  { parent_id }: Pick<CircleTopicComment, 'parent_id'>,
  above?: CircleTopicComment,
) => {
  // Only the number of comments, also in the lists below: nobody waits for it.
  void reloadPost(post);
  // For a reply to comment 5, itself a reply to comment 3, this collects the comments of the post,
  // the replies to 5 and the replies to 3, among which 5 stands. For a comment on the post itself,
  // the first key is enough.
  const keys = [forumKeys.comments(post.id)];
  if (parent_id) keys.push(forumKeys.replies(parent_id));
  if (above?.parent_id) keys.push(forumKeys.replies(above.parent_id));
  return reload(...keys);
};

export const entriesOf = (comment?: CircleTopicComment): Entries => ({
  content: comment?.content ?? '',
  photo: comment?.circle_topic_comment_media?.[0] ?? null,
});

/**
 * A parent of 0 means the post itself, of which only the first page is read. Replies come in one
 * large request instead.
 */
const newestBeside = async (postId: Id, parentId: Id) =>
  parentId ? repliesTo(postId, parentId) : ((await commentsPage(postId, 1)).data ?? []);

export const useSendComment = (post: Post, { replyTo, edited, draft }: Target) => {
  const postId = post.id;
  const userId = useSession()?.userID;
  const cache = useQueryClient();
  const { uploaded, asPicked } = useForumUploads(draft);
  /**
   * Comments that were confirmed, so that a second comment with the same text isn't taken for one
   * of them
   */
  const [answered] = useState(() => new Set<Id>());

  // Without a photo an edit sends `null`, which stays in the JSON. `undefined`, as for a new
  // comment, would leave the field out.
  const change = (id: Id, { content, media }: NewComment) =>
    backEnd().editCircleTopicComment(id, { content, media: media.length ? media : null, ...FORM });

  const createOnce = useSendOnce<NewComment, CircleTopicComment | null>({
    draft,
    send: ({ media, ...comment }) =>
      backEnd().createCircleTopicComment({
        circle_topic_id: postId,
        ...comment,
        ...FORM,
        media: media.length ? media : undefined,
      }),
    // Author, text, files and time must all agree before a stored comment is taken for the one
    // just sent. The text is compared exactly, which works because it is trimmed before it gets
    // here.
    find: async ({ parent_id, content, media }, since) => {
      const known = await newestBeside(postId, parent_id);
      return known.find(
        (comment) =>
          !answered.has(comment.id) &&
          comment.created_by_infor?.id === userId &&
          comment.content === content &&
          hasSameFiles(comment.circle_topic_comment_media, media) &&
          isStoredSince(comment.created_at, since),
      );
    },
    edit: ({ id }, comment) => change(id, comment),
    // The request for an edit carries no `parent_id`, so a former comment can't be moved below
    // another one by changing it.
    canEdit: (former, comment) => former.parent_id === comment.parent_id,
    isForMany: true,
    describe: ({ content }) => content,
  });

  /** The comment may have been changed in another tab. Older ones aren't on the page that is read. */
  const withChanges = async (comment: CircleTopicComment, merge: Merge<Entries>) => {
    const known = await newestBeside(postId, comment.parent_id);
    // If the comment isn't among those just read, the merge starts from the copy that was opened
    // for editing.
    const { content, photo } = entriesOf(known.find(({ id }) => id === comment.id) ?? comment);
    return merge({ content, photo: photo && asPicked(photo) });
  };

  // The steps depend on each other: the merge decides which photo remains, the upload turns it
  // into the media of the request, and only an answered request may mark the comment as confirmed
  // or change the cache.
  const send = async (parent_id: Id, entries: Entries, merge: Merge<Entries>) => {
    const { content, photo } = edited ? await withChanges(edited, merge) : entries;
    const media = photo ? await uploaded([photo]) : [];
    const comment = { parent_id, content: content.trim(), media };
    const stored = edited ? await change(edited.id, comment) : await createOnce(comment);
    // The server may answer without the comment.
    if (stored) answered.add(stored.id);
    // At once, since it stands in the same list.
    if (edited)
      cache.setQueriesData(
        { queryKey: keyOfComment(edited) },
        changeItem<CircleTopicComment>(edited.id, (known) => ({
          ...known,
          content: comment.content,
          circle_topic_comment_media: media,
        })),
      );
  };

  return (entries: Entries, merge: Merge<Entries>) => {
    // An edited comment keeps its parent, even if that is 0, since `??` skips only null and
    // undefined. Otherwise the parent is the comment being answered, or 0 for the post.
    const parent_id = edited?.parent_id ?? replyTo?.id ?? 0;
    return thenReload(send(parent_id, entries, merge), () =>
      reloadComments(post, { parent_id }, replyTo),
    );
  };
};
