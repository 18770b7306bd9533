import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadingOrFailed } from '../../Components/lists/LoadingOrFailed';
import { RenderTopic } from './parts/RenderTopic';
import { useItemHistory } from './queries';
import { versionsOf } from './records';
import type { TopicParams } from './routes';

/** How a topic or a comment read before it was changed. */
export default function TopicHistory() {
  const { topicItem } = useRoute<RouteProp<TopicParams, 'TopicHistory'>>().params;
  const query = useItemHistory(topicItem);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title="Lịch sử chỉnh sửa" />
      {query.data ? (
        <ScrollView contentContainerStyle={{ paddingBottom: 48 }}>
          {versionsOf(topicItem, query.data).map((version, index) => (
            <RenderTopic
              // biome-ignore lint/suspicious/noArrayIndexKey: versions have no id, and none moves
              key={index}
              data={version}
              thisIsTheNewest={index === 0}
            />
          ))}
        </ScrollView>
      ) : (
        <LoadingOrFailed query={query} />
      )}
    </ScreenFrame>
  );
}
