/*
 * Opens an empty form for a new question, or waits for the stored post and opens the form with it.
 * The form is mounted only once the post is there, so its initial values are the post's and not
 * blanks.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { useEditedPost } from '../queries';
import type { ForumParams } from '../routes';
import { PostForm } from './PostForm';

/** Asks a question in a circle, or changes one. */
export default function CreateEditCircleTopic() {
  const t = useText();
  const { topic_id, ...place } = useRoute<RouteProp<ForumParams, 'CreateEditCircleTopic'>>().params;
  const query = useEditedPost(topic_id);
  // Checked after the query, because hooks must run in the same order on each render, with or
  // without an id.
  if (!topic_id) return <PostForm {...place} />;
  if (query.data) return <PostForm {...place} post={query.data} />;
  // Reached only for an edit that has no post to show yet, or none at all.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Forum.editTopic')} />
      <Loaded query={query}>{() => <EmptyList label={t('Forum.gone')} />}</Loaded>
    </ScreenFrame>
  );
}
