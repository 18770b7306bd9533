/*
 * Shows the topics page by page; a tap on a row opens that topic, and the floating button starts a
 * new one. The row's topic is passed on whole, so TopicDetails can show its title before it has
 * read the thread. CreateTopic is opened without parameters, which is why it then asks for patient
 * and plan itself.
 */
import { FloatingButton, underButton } from '../../Components/buttons/FloatingButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useTopics } from './queries';
import { TopicRow } from './shared/TopicRow';

/** What the doctor discusses with his patients. */
export default function ListTopic() {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.topic')} />
      <PagedList
        pages={useTopics()}
        keyOf={({ ID }) => ID}
        renderRow={(topic) => (
          <TopicRow item={topic} onPress={() => navigate('TopicDetails', { topicItem: topic })} />
        )}
        contentStyle={underButton}
      />
      <FloatingButton
        icon={Images.PLUS}
        tx="Topic.createTopic"
        onPress={() => navigate('CreateTopic')}
      />
    </ScreenFrame>
  );
}
