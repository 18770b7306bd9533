/*
 * Shows the successive wordings of one topic or comment as a scrolling column. The route hands
 * over the item itself, useItemHistory queries its details, and once Loaded has them its child
 * function lets versionsOf turn item and details into the list that TopicEntry draws. The entry at
 * index 0 is marked as the newest, so the screen relies on versionsOf putting the newest version
 * first.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Loaded } from '../../Components/lists/Loaded';
import { TopicEntry } from './parts/TopicEntry';
import { useItemHistory } from './queries';
import { versionsOf } from './records';
import type { TopicParams } from './routes';

/** How a topic or a comment read before it was changed. */
export default function TopicHistory() {
  const { topicItem, patient } = useRoute<RouteProp<TopicParams, 'TopicHistory'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title="Lịch sử chỉnh sửa" subTitle={patient} />
      <Loaded query={useItemHistory(topicItem)}>
        {(detail) => (
          <ScrollView contentContainerStyle={{ paddingBottom: 48 }}>
            {versionsOf(topicItem, detail).map((version, index) => (
              <TopicEntry
                // biome-ignore lint/suspicious/noArrayIndexKey: versions have no id, and none moves
                key={index}
                data={version}
                thisIsTheNewest={index === 0}
              />
            ))}
          </ScrollView>
        )}
      </Loaded>
    </ScreenFrame>
  );
}
