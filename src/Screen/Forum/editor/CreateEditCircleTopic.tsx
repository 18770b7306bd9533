import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { usePost } from '../queries';
import type { ForumParams } from '../routes';
import { PostForm } from './PostForm';

/** Asks a question in a circle, or changes one. */
export default function CreateEditCircleTopic() {
  const t = useText();
  const { topic_id, ...place } = useRoute<RouteProp<ForumParams, 'CreateEditCircleTopic'>>().params;
  const query = usePost(topic_id);
  if (!topic_id) return <PostForm {...place} />;
  // What an earlier visit knew would overwrite what was changed on another phone since.
  const known = query.isFetchedAfterMount ? query.data : undefined;
  if (known) return <PostForm {...place} post={known} />;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Forum.editTopic')} />
      <Loaded query={{ ...query, data: known }}>
        {() => <EmptyList label={t('Forum.gone')} />}
      </Loaded>
    </ScreenFrame>
  );
}
