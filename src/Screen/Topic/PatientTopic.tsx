/*
 * Lists the topics of one patient, with buttons in the header to call him and to write to him
 * anew. A tapped row opens its topic by id, together with the ids of the care plan it belongs to;
 * these are undefined when the topic carries no plan.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { callPatient } from '../../session/calls/callAccount';
import { PatientTopicRow } from './parts/PatientTopicRow';
import { usePatientTopics } from './queries';
import type { TopicParams } from './routes';
import { NoDocumentView } from './shared/NoDocumentView';

/** All that one patient has discussed with his doctors. */
export default function PatientTopic() {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The two ids are not interchangeable: person_id selects the topics and goes along to a new one,
  // while user_id is the account that gets called.
  const { name, person_id, user_id, avatar } =
    useRoute<RouteProp<TopicParams, 'PatientTopic'>>().params;

  // callPatient expects the account's id under the name id, just as TopicDetails passes
  // account.id. With person_id in its place the call would go to the wrong number.
  const call = () => callPatient({ id: user_id, name, avatar }, 'PatientTopic.noInstall');

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={name}
        isPatient
        customTitleStyle={styles.name}
        RightComponents={
          <>
            <IconButton
              icon={Images.CALL}
              label={t('WorkspaceMemberDetail.voiceCall')}
              onPress={call}
            />
            <IconButton
              icon={Images.NEW_MESSAGE}
              label={t('Topic.createTopic')}
              onPress={() => navigate('NewTopic', { name, person_id })}
            />
          </>
        }
      />
      <PagedList
        pages={usePatientTopics(person_id)}
        renderRow={(topic) => (
          <PatientTopicRow
            topic={topic}
            onPress={() =>
              navigate('TopicDetail', {
                topic_id: topic.id,
                person_id: topic.person_diseases?.person_id,
                person_diseases_id: topic.person_diseases?.id,
              })
            }
          />
        )}
        emptyComponent={<NoDocumentView title={t('PatientTopic.noTopic')} />}
        contentStyle={{ paddingBottom: 100 }}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ name: { textAlign: 'center' } });
