/*
 * Shows one topic above the paged list of its comments, with a composer below. The topic gives the
 * patient and the plan, with the route's parameters filling in, and these flow into the header,
 * the rows and the edit form. Rows and header report taps upwards: the item to edit, the picture
 * to show and the call to join are held here, and each opens a dialog over the list. The reading
 * place is shared by the list, the comments query and the effect that jumps to the newest comment.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { DoctorTopic, DoctorTopicComment } from '../../../api/records/topics';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { ModalSheetHeader } from '../../../Components/headers/ModalSheetHeader';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { useReadingPlace } from '../../../Components/lists/useReadingPlace';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { showAlert } from '../../../utils/showAlert';
import { JoiningDialog } from '../../VideoVisit/shared/JoiningDialog';
import { PermissionBox } from '../../VideoVisit/shared/PermissionBox';
import { useTopicPatient } from '../queries';
import { AnswerComposer } from './AnswerComposer';
import { CommentRow } from './parts/CommentRow';
import { StatusRow } from './parts/StatusRow';
import { TopicBlock } from './parts/TopicBlock';
import { TopicEditOptionModal } from './parts/TopicEditOptionModal';
import { useDoctorTopic, useDoctorTopicComments, useIsPosting } from './queries';
import { mayEdit, type TopicCreateParams, type TopicDetailParams, titleOf } from './records';
import { useJoinCall } from './useJoinCall';

/**
 * An empty thread shows a blank space instead of a message.
 */
const nothing = <View />;

/** One topic of a patient, and what he and his doctors say about it. */
export default function TopicDetail() {
  const { goBack, navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<{ TopicDetail?: TopicDetailParams }>>();
  const { topic_id, person_id, person_diseases_id } = params ?? {};
  const topicQuery = useDoctorTopic(topic_id);
  const list = useRef<LegendListRef>(null);
  const place = useReadingPlace(list);
  // The function itself is handed over, not its result, so the place can be checked at the time it
  // matters.
  const comments = useDoctorTopicComments(topic_id, place.isAtNewest);
  const doctorId = useDoctorId();
  const isPosting = useIsPosting(topic_id);
  const call = useJoinCall();
  // Holds the parameters for the edit form and at the same time opens the options sheet; undefined
  // closes it.
  const [edited, setEdited] = useState<TopicCreateParams>();
  const [picture, setPicture] = useState<string>();

  useEffect(() => {
    // Opened without an id, the screen stays and tells the doctor.
    if (!topic_id) showAlert('TopicDetail.alertTopic');
  }, [topic_id]);

  // What the doctor writes comes in at the top, where he also sees that it is under way.
  useEffect(() => {
    if (isPosting) void list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isPosting]);

  // He has tapped on the notice of a new comment while he was reading an older one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs each time the thread is opened
  useEffect(() => {
    // Depends on params, not on topic_id, because a second notice about the same topic leaves the
    // id unchanged.
    if (!place.isAtNewest()) void list.current?.scrollToIndex({ index: 0, animated: false });
  }, [params]);

  const topic = topicQuery.data;
  // The loaded topic wins. Until it is there, or if it belongs to no plan, the route's values
  // serve.
  const patientId = topic?.person_diseases?.person_id ?? person_id;
  const planId = topic?.person_diseases?.id ?? person_diseases_id;

  // Compared as strings because an id may come as a number or as text: 20001 and "20001" are the
  // same patient.
  const isByPatient = String(topic?.person?.id) === String(patientId);
  // An id is passed on when somebody other than the patient has asked. Otherwise it is undefined,
  // and the asker's name, given as the second argument, is the patient's own.
  const patientName = useTopicPatient(
    topic && !isByPatient ? patientId : undefined,
    topic?.person?.name,
  );

  // Returns a handler for what the doctor may edit and undefined for the rest, and the rows take
  // undefined as having no options button. The handler stores the very parameters that TopicCreate
  // reads, so the names must match there.
  const editing = (item: DoctorTopic | DoctorTopicComment, isComment: boolean) => {
    const { id, content: note, medias } = item;
    const about = { person_id: patientId, person_diseases_id: planId, patient: patientName };
    const given = { id, note, medias, isComment, ...about };
    return mayEdit(topic?.type, item, doctorId) ? () => setEdited(given) : undefined;
  };

  // The topic gets its own loading or error state once the comments have rows. While both are
  // absent the header leaves it out, so that one failure isn't shown twice.
  const header = (
    <>
      {/* As long as neither is there, the place of the comments speaks for both. */}
      {topic || (topic_id && comments.rows) ? (
        <Loaded isPart query={topicQuery}>
          {(known) => (
            <TopicBlock
              topic={known}
              patientId={patientId}
              patient={patientName}
              onShowOptions={editing(known, false)}
              onShowPicture={setPicture}
              onJoin={call.join}
            />
          )}
        </Loaded>
      ) : null}
      {isPosting ? <StatusRow tx="TopicDetail.isPosting" /> : null}
    </>
  );

  // The title waits for the topic's type. Refreshing the list also refetches the topic, so one
  // Reload brings back both. One viewer serves the pictures of the header and of all rows, always
  // with the patient's name as caption.
  return (
    <ScreenFrame>
      <ModalSheetHeader tx={topic && titleOf(topic.type)} subTitle={patientName} onClose={goBack} />
      <PagedList
        place={place}
        pages={comments}
        header={header}
        renderRow={(comment) => (
          <CommentRow
            comment={comment}
            patientId={patientId}
            patient={patientName}
            onShowOptions={editing(comment, true)}
            onShowPicture={setPicture}
          />
        )}
        emptyComponent={nothing}
        spinner={<StatusRow tx="TopicDetail.isLoading" />}
        onRefresh={topicQuery.refetch}
      />
      <AnswerComposer topicId={topic_id} patientName={patientName} />

      <TopicEditOptionModal
        visible={!!edited}
        onClose={() => setEdited(undefined)}
        onEdit={() => navigate('TopicCreate', edited)}
      />
      {call.isJoining ? <JoiningDialog tx="TopicDetail.isJoiningCall" /> : null}
      <PermissionBox
        visible={call.isRefused}
        onClose={call.closeRefusal}
        texts={{
          request: t('utils.alertCamera'),
          way: t('TopicDetail.requestPermisson'),
          close: t('common.close'),
          open: t('utils.openSetting'),
        }}
      />
      {picture ? (
        <PictureViewer
          pictures={[picture]}
          caption={patientName}
          onClose={() => setPicture(undefined)}
        />
      ) : null}
    </ScreenFrame>
  );
}
