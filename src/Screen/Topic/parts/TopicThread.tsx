import { useEffect, useState } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import type { CoreItem, CoreTopic } from '../../../api/records/topics';
import { RowList } from '../../../Components/lists/RowList';
import { usePull } from '../../../Components/lists/usePull';
import type { ReadingPlace } from '../../../Components/lists/useReadingPlace';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { CurrentItem } from '../records';
import { TopicEntry } from './TopicEntry';

type Props = {
  topic: CoreTopic & { topic_comments: CoreItem[] };
  /** Who reads it */
  doctorId?: number;
  patient?: string;
  place: ReadingPlace;
  onRefresh: () => Promise<unknown>;
  onOptions: (item: CurrentItem) => void;
};

const LAYOUT_TIME = 200;

const styles = StyleSheet.create({
  /** Hidden until the layout is final, so that nothing moves under the finger. */
  unplaced: { opacity: 0, pointerEvents: 'none' },
});

/** The topic, and below it the comments, the newest first. */
export const TopicThread = ({ topic, doctorId, patient, place, onRefresh, onOptions }: Props) => {
  const { navigate } = useOwnScreen();
  const list = place.props.ref;
  const [isPlaced, setPlaced] = useState(false);
  const pull = usePull(onRefresh);
  const isMine = (item: CoreItem) => !!doctorId && item.doctor_id === doctorId;
  const lastOwn = topic.topic_comments.find(isMine)?.ID;
  const hasComments = topic.topic_comments.length > 0;

  // At first, and when the doctor has written, the newest comment is what he looks for.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each comment of his own
  useEffect(() => {
    const showNewest = () => {
      if (hasComments) void list.current?.scrollToIndex({ index: 0, animated: false });
      setPlaced(true);
    };
    const timer = setTimeout(showNewest, LAYOUT_TIME);
    return () => clearTimeout(timer);
  }, [lastOwn]);

  return (
    <RowList
      {...place.props}
      rows={topic.topic_comments}
      style={!isPlaced && styles.unplaced}
      keyExtractor={({ ID }) => String(ID)}
      header={
        <TopicEntry
          data={topic}
          onPressShowOptionMenu={() =>
            onOptions({ ...topic, isMine: isMine(topic), thisIsTheTopic: true })
          }
        />
      }
      renderRow={(comment) => (
        <TopicEntry
          data={comment}
          onOpenFiles={() => navigate('TopicMedia', { TopicId: topic.ID, patient })}
          onPressShowOptionMenu={() => onOptions({ ...comment, isMine: isMine(comment) })}
        />
      )}
      refreshControl={<RefreshControl {...pull} />}
    />
  );
};
