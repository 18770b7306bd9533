/*
 * Shows one topic with its comments and lets the doctor answer, edit, view pictures and join a
 * call. The topic and the comments are separate queries, so either can fail while the other stays
 * readable; the topic is drawn as the header of the comment list. Rows report upwards by callback:
 * an edit request fills edited, a pressed picture fills picture, and each value opens its own
 * modal. Composer gets only the topic id, and its posting state comes back through useIsPosting.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { DoctorTopic, DoctorTopicComment } from '../../../api/records/topics';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { ModalSheetHeader } from '../../../Components/headers/ModalSheetHeader';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { ZoomImageModal } from '../../../Components/pictures/ZoomImageModal';
import { useText } from '../../../i18n/useText';
import { goBack, navigate } from '../../../navigation/navigationService';
import { showAlert } from '../../../utils/showAlert';
import { useDoctorId } from '../../Telemedicine/queries';
import { JoiningDialog } from '../../VideoVisit/shared/JoiningDialog';
import { PermissionBox } from '../../VideoVisit/shared/PermissionBox';
import { CommentList } from './parts/CommentList';
import { CommentRow } from './parts/CommentRow';
import { Composer } from './parts/Composer';
import { StatusRow } from './parts/StatusRow';
import { TopicBlock } from './parts/TopicBlock';
import { TopicEditOptionModal } from './parts/TopicEditOptionModal';
import { useComments, useIsPosting, useTopic } from './queries';
import { mayEdit, type TopicCreateParams, type TopicDetailParams, titleOf } from './records';
import { useJoinCall } from './useJoinCall';

/** One topic of a patient, and what he and his doctors say about it. */
export default function TopicDetail() {
  // Without parameters topic_id is undefined; Thread still mounts and shows an alert.
  const { params = {} } = useRoute<RouteProp<{ TopicDetail?: TopicDetailParams }>>();
  // A tapped notice may put another topic here: what is typed for one patient must not reach another.
  return <Thread key={String(params.topic_id)} {...params} />;
}

/**
 * Remounted whenever the topic id changes, so the state below, including an open modal, belongs to
 * a single topic.
 */
const Thread = ({ topic_id, person_id, person_diseases_id }: TopicDetailParams) => {
  const t = useText();
  const topicQuery = useTopic(topic_id);
  const comments = useComments(topic_id);
  const doctorId = useDoctorId();
  const isPosting = useIsPosting(topic_id);
  const call = useJoinCall();
  // Does two jobs: being set makes the option modal visible, and its value becomes the parameters
  // of TopicCreate when the doctor chooses to edit.
  const [edited, setEdited] = useState<TopicCreateParams>();
  // The address of the enlarged picture; undefined keeps the zoom modal closed.
  const [picture, setPicture] = useState<string>();

  // An alert is a side effect, so it waits for the effect and is raised once per missing id
  // instead of on each render.
  useEffect(() => {
    if (!topic_id) showAlert('TopicDetail.alertTopic');
  }, [topic_id]);

  const topic = topicQuery.data;
  // The loaded topic takes precedence over the route, whose ids serve until it arrives or when it
  // carries no person_diseases.
  const patientId = topic?.person_diseases?.person_id ?? person_id;
  const planId = topic?.person_diseases?.id ?? person_diseases_id;

  // Returns a handler or undefined rather than a boolean, so TopicBlock and CommentRow learn from
  // the same prop whether options exist and what to do. The permission depends on the topic's type
  // even for a comment.
  const editing = (item: DoctorTopic | DoctorTopicComment, isComment: boolean) => {
    const { id, content: note, medias } = item;
    const given = { id, note, medias, isComment, person_id: patientId, person_diseases_id: planId };
    return mayEdit(topic?.type, item, doctorId) ? () => setEdited(given) : undefined;
  };

  // Refetches both queries, since a lost connection tends to hit both. Neither promise is awaited;
  // the outcome shows in the query states.
  const reload = () => {
    void topicQuery.refetch();
    void comments.refetch();
  };

  // The failure notice for the topic is left out when the comments failed too, because CommentList
  // then shows one in its footer; with no comments loaded, that one calls the same reload. A topic
  // already loaded stays visible even if a later refetch fails.
  const header = (
    <>
      {topicQuery.isError && !topic && !comments.isError ? <LoadFailed onReload={reload} /> : null}
      {topic ? (
        <TopicBlock
          topic={topic}
          patientId={patientId}
          onShowOptions={editing(topic, false)}
          onShowPicture={setPicture}
          onJoin={call.join}
        />
      ) : null}
      {isPosting ? <StatusRow tx="TopicDetail.isPosting" /> : null}
    </>
  );

  // The title is passed only once the topic is there, as it depends on the topic's type.
  return (
    <ScreenFrame>
      <ModalSheetHeader tx={topic && titleOf(topic.type)} onClose={goBack} />
      <CommentList
        comments={comments}
        header={header}
        renderComment={(comment) => (
          <CommentRow
            comment={comment}
            patientId={patientId}
            onShowOptions={editing(comment, true)}
            onShowPicture={setPicture}
          />
        )}
        onReload={reload}
      />
      <Composer topicId={topic_id} />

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
      <ZoomImageModal
        visible={!!picture}
        media={picture ? { uri: picture } : null}
        closeImageModal={() => setPicture(undefined)}
      />
    </ScreenFrame>
  );
};
