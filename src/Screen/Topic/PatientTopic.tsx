import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { PagedList } from '../../Components/lists/PagedList';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { goBack, navigate } from '../../navigation/navigationService';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { startTwilioVoiceCall } from '../../session/calls/startTwilioVoiceCall';
import { Colors } from '../../utils/colors';
import { showAlert } from '../../utils/showAlert';
import { NoDocumentView } from './parts/NoDocumentView';
import { PatientTopicRow } from './parts/PatientTopicRow';
import { markTopicRead, usePatientTopics } from './queries';
import type { TopicParams } from './routes';

/** All that one patient has discussed with his doctors. */
export default function PatientTopic() {
  const t = useText();
  const { name, person_id, user_id, avatar } =
    useRoute<RouteProp<TopicParams, 'PatientTopic'>>().params;

  const call = () =>
    checkAndroidPermissionOnTop(() => {
      if (user_id) startTwilioVoiceCall(`BN${user_id}`, name, avatar);
      else showAlert('PatientTopic.noInstall');
    });

  return (
    <ScreenFrame>
      <View style={styles.header}>
        <IconButton icon={Images.BACK} label={t('common.back')} onPress={goBack} />
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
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
      </View>
      <PagedList
        pages={usePatientTopics(person_id)}
        keyOf={({ id }) => id}
        renderRow={(topic) => (
          <PatientTopicRow
            topic={topic}
            onPress={() => {
              markTopicRead(topic.id);
              navigate('TopicDetail', {
                topic_id: topic.id,
                person_id: topic.person_diseases.person_id,
                person_diseases_id: topic.person_diseases.id,
              });
            }}
          />
        )}
        emptyComponent={<NoDocumentView title={t('PatientTopic.noTopic')} />}
        contentStyle={{ paddingBottom: 100 }}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    height: 60,
    paddingHorizontal: 12,
  },
  name: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.bold,
    fontSize: 18,
    textAlign: 'center',
  },
});
