/*
 * Takes the topic's id from the route, reads the topic with useTopic and sets the thread, the bar
 * for a comment and two menus around it. The reading place is shared: the thread works with it,
 * and useTopic learns from it whether the newest comment is in view. The patient's name is found
 * once and handed to the header, thread, bar, menus and call, so that they agree.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { GivenId } from '../../api/records/values';
import { IconButton } from '../../Components/buttons/IconButton';
import { OptionsButton } from '../../Components/buttons/OptionsButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Loaded } from '../../Components/lists/Loaded';
import { useReadingPlace } from '../../Components/lists/useReadingPlace';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { callPatient } from '../../session/calls/callAccount';
import { useDoctorId } from '../../session/useDoctorId';
import { CommentComposer } from './parts/CommentComposer';
import { PatientMenu } from './parts/PatientMenu';
import { TopicMenu } from './parts/TopicMenu';
import { TopicThread } from './parts/TopicThread';
import { useTopic, useTopicPatient } from './queries';
import { type CurrentItem, patientOf } from './records';
import type { TopicParams } from './routes';

/** What a doctor and a patient write to each other about one thing. */
export default function TopicDetails() {
  const { topicItem } = useRoute<RouteProp<TopicParams, 'TopicDetails'>>().params;
  // Items come with either spelling. The second is used when ID is null or undefined.
  const topicId = topicItem.ID ?? topicItem.id;
  // Another topic may take this one's place: what is typed for one patient must not reach another.
  return <Topic key={topicId} topicId={topicId} title={topicItem.title} />;
}

type Props = { topicId: GivenId | undefined; title?: string | null };

const Topic = ({ topicId, title }: Props) => {
  const t = useText();
  const doctorId = useDoctorId();
  const place = useReadingPlace();
  // Being at the newest decides whether the topic may count as read: a comment that arrives while
  // the doctor reads further back stays unread.
  const query = useTopic(topicId, place.isAtNewest);
  // Runs before the topic has been read too, when data is undefined, because the header stands
  // outside Loaded.
  const patient = patientOf(query.data);
  // One account can serve a family. With Hùng on the account and Hoa on the person's record, the
  // name here is Hoa.
  const patientName = useTopicPatient(patient.personId, patient.account?.name);
  // The topic or comment whose options were pressed. Setting it back to undefined closes
  // TopicMenu.
  const [current, setCurrent] = useState<CurrentItem>();
  const [isMenuOpen, setMenuOpen] = useState(false);

  // The account is spread first so that id and name can override it. Without a personId the
  // account's id is withheld, and an alert takes the place of the call. The name is the patient's,
  // even on a relative's account.
  const call = () => {
    const { personId, account } = patient;
    void callPatient(
      { ...account, id: personId && account?.id, name: patientName ?? account?.name },
      'common.alertContent.alertPatient',
    );
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title ?? ''}
        subTitle={patientName}
        RightComponents={
          <>
            <IconButton
              icon={Images.PHONE_HEADER}
              label={t('WorkspaceMemberDetail.voiceCall')}
              onPress={call}
              size={40}
            />
            <OptionsButton
              icon={Images.THREE_VERTICAL_DOT_GRAY}
              about={patientName}
              onPress={() => setMenuOpen(!isMenuOpen)}
              style={styles.dots}
            />
          </>
        }
      />
      <Loaded query={query}>
        {(topic) => (
          <>
            <TopicThread
              topic={topic}
              doctorId={doctorId}
              patient={patientName}
              place={place}
              onRefresh={query.refetch}
              onOptions={setCurrent}
            />
            <CommentComposer topicId={topic.ID} patientName={patientName} />
          </>
        )}
      </Loaded>
      {isMenuOpen ? (
        <PatientMenu
          topicId={topicId}
          personId={patient.personId}
          patient={patientName}
          onClose={() => setMenuOpen(false)}
        />
      ) : null}
      <TopicMenu item={current} patient={patientName} onClose={() => setCurrent(undefined)} />
    </ScreenFrame>
  );
};

/**
 * Keeps the area for the finger at 44 by 44 or more, however small the dots are.
 */
const styles = StyleSheet.create({ dots: { minHeight: 44, minWidth: 44 } });
