/*
 * Turns a stored post into form entries and saves entries as a new or changed post. A save reads
 * the stored post first if there is one, merges the entries with it, uploads the files, builds the
 * body and then edits or creates. Creation goes through `useSendOnce`, which can look for a post
 * whose answer was lost instead of sending it twice. The post's cached data is reloaded last, so
 * the returned promise settles after that.
 */
import { backEnd } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import type { CircleTopic, CircleTopicChange } from '../../../api/records/forum';
import type { GivenId, Id } from '../../../api/records/values';
import type { Merge } from '../../../Components/forms/saveChanges';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useSession } from '../../../session/useSession';
import { plainTextOf } from '../../../utils/text';
import { type Media, useForumUploads } from '../media';
import { reloadPost } from '../queries';
import { ANONYMOUS, hasSameFiles, isAnonymous, NAMED, type TopicOption, tagsOf } from '../records';

export type PostEntries = {
  title: string;
  description: string;
  tags: TopicOption[];
  media: Media[];
  isIncognito: boolean;
};

/**
 * Loses the markup of the description, which is why saving needs the stored post as well as the
 * entries.
 */
export const entriesOf = (post: CircleTopic): PostEntries => ({
  title: post.title ?? '',
  description: plainTextOf(post.description),
  tags: tagsOf(post).map(({ id, title }) => ({ title, value: id })),
  media: post.circle_topic_media ?? [],
  isIncognito: isAnonymous(post),
});

/**
 * The word boundary keeps longer names out: `<s>` matches but `<strong>` doesn't. Bold text is
 * therefore not a reason to keep the markup, while a link or a picture is.
 */
const HOLDS_MORE = /<(a|del|iframe|img|s|strike|table|video)\b|line-through/i;

/**
 * Links, pictures, tables and struck-out words within a text can't be edited here. They stay as long
 * as its words do.
 */
const descriptionOf = ({ description }: PostEntries, former?: CircleTopic) => {
  const stored = former?.description ?? '';
  // One changed word is enough to save plain text instead. `<p>Is it <b>AF</b>?</p>` is saved as
  // "Is it AF?" even when untouched, as it holds nothing from the list above.
  const isKept = HOLDS_MORE.test(stored) && description === plainTextOf(stored);
  return isKept ? stored : description.trim();
};

/**
 * Empty text and empty lists become null, so an edit still names the field that was emptied.
 */
const filled = <Value extends string | unknown[]>(value: Value) => (value.length ? value : null);

/**
 * For creation, where empty fields are left out altogether. Only null is dropped; zero, false and
 * empty text would stay.
 */
const withoutNulls = <Body extends object>(body: Body) =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null)) as {
    [Field in keyof Body]: NonNullable<Body[Field]>;
  };

type Options = { circle_id: GivenId; postId?: Id; draft: string };

/** Done when the server has the post with all its files. */
export const useSavePost = ({ circle_id, postId, draft }: Options) => {
  const userId = useSession()?.userID;
  const { uploaded, asPicked } = useForumUploads(draft);

  // Waits for the uploads, so a file that fails to upload stops the save before any post is sent.
  const bodyOf = async (
    entries: PostEntries,
    former?: CircleTopic,
  ): Promise<CircleTopicChange> => ({
    circle_id,
    is_incognito: entries.isIncognito ? ANONYMOUS : NAMED,
    title: filled(entries.title.trim()),
    description: filled(descriptionOf(entries, former)),
    tags: filled(entries.tags.map(({ value }) => value)),
    media: filled(await uploaded(entries.media)),
  });

  const createOnce = useSendOnce<CircleTopicChange, CircleTopic>({
    draft,
    send: (body) => backEnd().createCircleTopic(withoutNulls(body)),
    // Looks for the post among the ten on the first page of the circle's list. It must be by this
    // user, stored since the first try, and have the same title, text and files. Empty or absent
    // texts are turned into null first, to equal the null that `filled` puts in the body.
    find: async ({ title, description, media }, since) => {
      const newest = { circle_id, page_num: 1, page_size: 10 };
      const { data } = await backEnd().getCircleTopicList(newest);
      return data?.find(
        (post) =>
          post.user?.id === userId &&
          (post.title || null) === title &&
          (post.description || null) === description &&
          hasSameFiles(post.circle_topic_media, media) &&
          isStoredSince(post.created_at, since),
      );
    },
    // Matters most if the doctor has made the post anonymous since the first try.
    edit: ({ id }, body) => backEnd().editCircleTopic(id, body),
  });

  return async (entries: PostEntries, merge: Merge<PostEntries>) => {
    // Read again at each save, so the merge works with the post as the server has it now, not as
    // it was when the form opened.
    const former = postId ? await backEnd().getCircleTopicDetail(postId) : undefined;
    const stored = former && entriesOf(former);
    const merged = stored ? await merge({ ...stored, media: stored.media.map(asPicked) }) : entries;
    const body = await bodyOf(merged, former);
    const { id } = postId ? await backEnd().editCircleTopic(postId, body) : await createOnce(body);
    // The reload below needs the id, so an answer without one counts as a failed save.
    if (!id) throw new Error('The post has no number');
    await reloadPost({ id, circle_id });
  };
};
