import { navigate } from '../../../navigation/navigationService';
import type { UnreadTopic } from '../records';

export const openTopics = () => navigate('ListTopic');

/** Going back from the thread leads to the list. */
export const openTopic = (topic: UnreadTopic) => {
  openTopics();
  navigate('TopicDetails', { topicItem: { ...topic, ID: topic.topic_id ?? topic.ID } });
};
