import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadingOrFailed } from '../../Components/lists/LoadingOrFailed';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { startTwilioVoiceCall } from '../../session/calls/startTwilioVoiceCall';
import { useAppSelector } from '../../store/store';
import { Colors, getColor } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { useUnsavedGuard } from '../../utils/useUnsavedGuard';
import { AddCommentModal } from './parts/AddCommentModal';
import { OptionSheet } from './parts/OptionSheet';
import { PatientMenu } from './parts/PatientMenu';
import { Thread } from './parts/Thread';
import { usePostComment, useTopic } from './queries';
import { type CurrentItem, patientOf } from './records';
import type { TopicParams } from './routes';

/** What a doctor and a patient write to each other about one thing. */
export default function TopicDetails() {
  const t = useText();
  const { topicItem } = useRoute<RouteProp<TopicParams, 'TopicDetails'>>().params;
  const doctorId = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo.id);
  const topicId = topicItem.ID ?? topicItem.id;
  const query = useTopic(topicId);
  const topic = query.data;
  const patient = patientOf(topic);

  const comment = usePostComment(topicId);
  const [draft, setDraft] = useState('');
  const [isWriting, setWriting] = useState(false);
  useUnsavedGuard(draft !== '');
  const [current, setCurrent] = useState<CurrentItem>();
  const [isMenuOpen, setMenuOpen] = useState(false);

  const post = () =>
    comment.mutate(draft, {
      onSuccess: () => {
        setDraft('');
        setWriting(false);
      },
      onError: (failure) => {
        if (!isNetworkFailure(failure)) showAlert('common.unknownErrorMessage');
      },
    });

  const call = () =>
    checkAndroidPermissionOnTop(() => {
      const { personId, account } = patient;
      if (!account?.id || !personId) showAlert('common.alertContent.alertPatient');
      else startTwilioVoiceCall(`BN${account.id}`, account.name, account.avatar);
    });

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={topicItem.title ?? ''}
        RightComponents={
          <>
            <IconButton
              icon={Images.PHONE_HEADER}
              label={t('WorkspaceMemberDetail.voiceCall')}
              onPress={call}
              size={40}
            />
            <IconButton
              icon={Images.THREE_VERTICAL_DOT_GRAY}
              label={t('Topic.options')}
              onPress={() => setMenuOpen(!isMenuOpen)}
              style={styles.dots}
            />
          </>
        }
      />
      {topic ? (
        <>
          <Thread
            topic={topic}
            doctorId={doctorId}
            isFetching={query.isFetching}
            onRefresh={() => void query.refetch()}
            onOptions={setCurrent}
          />
          <Pressable role="button" onPress={() => setWriting(true)} style={styles.bar}>
            <TranslatedText
              tx={draft ? undefined : 'TopicDetail.enterComment'}
              text={draft}
              numberOfLines={1}
              style={[styles.hint, draft ? styles.draft : undefined]}
            />
          </Pressable>
        </>
      ) : (
        <LoadingOrFailed query={query} />
      )}
      {isMenuOpen ? (
        <PatientMenu
          topicId={topicId}
          personId={patient.personId}
          onClose={() => setMenuOpen(false)}
        />
      ) : null}
      <OptionSheet item={current} onClose={() => setCurrent(undefined)} />
      <AddCommentModal
        visible={isWriting}
        onClose={() => setWriting(false)}
        content={draft}
        setContent={setDraft}
        onSent={post}
        isLoadingCommenting={comment.isPending}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  dots: { minHeight: 44, minWidth: 44 },
  bar: {
    borderColor: Colors.gray_350,
    borderRadius: 12,
    borderWidth: 1,
    height: 56,
    justifyContent: 'center',
    margin: 12,
    paddingHorizontal: 16,
  },
  hint: { color: Colors.gray_400, fontFamily: FontPicker.normal, fontSize: 16 },
  draft: { color: getColor('black-text') },
});
