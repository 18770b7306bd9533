import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import type { Person } from '../../api/records/appointments';
import type { PersonDisease } from '../../api/records/carePlans';
import { IconButton } from '../../Components/buttons/IconButton';
import { FormPicker } from '../../Components/forms/FormPicker';
import { TextInputMultiline, TextInputSingle } from '../../Components/forms/FormTextInput';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { useUnsavedGuard } from '../../utils/useUnsavedGuard';
import { useCreateTopic } from './queries';
import type { TopicParams } from './routes';

/** A first message to a patient about one of his care plans. */
export default function CreateTopic() {
  const t = useText();
  const navigation = useNavigation<NativeStackNavigationProp<TopicParams, 'CreateTopic'>>();
  const { person_diseases_id, person_id } =
    useRoute<RouteProp<TopicParams, 'CreateTopic'>>().params ?? {};
  const isFixed = !!person_diseases_id && !!person_id;

  const [patient, setPatient] = useState<Person>();
  const [plan, setPlan] = useState<PersonDisease>();
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const form = useRef<ScrollViewInstance>(null);
  const creation = useCreateTopic();
  const leaveSaved = useUnsavedGuard(title !== '' || content !== '');

  const receiver = isFixed ? person_id : (patient?.user_id ?? person_id);
  const planId = isFixed ? person_diseases_id : (plan?.id ?? person_diseases_id);
  const canSend = !!title.trim() && !!content.trim() && !!receiver && !!planId;

  const send = () => {
    if (!receiver || !planId || creation.isPending) return;
    creation.mutate(
      {
        title: title.trim(),
        content: content.trim(),
        receiverUserId: Number(receiver),
        person_disease_id: planId,
      },
      {
        onSuccess: (topicItem) =>
          leaveSaved(() => navigation.replace('TopicDetails', { topicItem })),
        onError: (failure) => {
          if (!isNetworkFailure(failure)) showAlert('common.unknownErrorMessage');
        },
      },
    );
  };

  const choosePatient = () =>
    navigation.navigate('CreateTopicChoosePatient', {
      onSet: (chosen) => {
        setPatient(chosen);
        setPlan(undefined);
      },
    });

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('Topic.createTopic2')}
        RightComponents={
          <IconButton
            icon={Images.SENT_CIRCLE}
            label={t('TopicDetail.AddAnswerModal.postComment')}
            disabled={!canSend}
            onPress={send}
            size={36}
            style={!canSend && styles.faint}
          />
        }
      />
      <ScrollView
        ref={form}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {isFixed ? null : (
          <FormPicker
            title={t('TopicCreate.patientNameLabel')}
            value={patient?.name}
            placeHolder={t('TopicCreate.patientPickHolder')}
            onPress={choosePatient}
          />
        )}
        {patient?.user_id ? (
          <FormPicker
            title={t('TopicCreate.careplanLabel')}
            value={plan?.diseases_name}
            placeHolder={t('TopicCreate.careplanPickHolder')}
            onPress={() =>
              navigation.navigate('CreateTopicChooseCarePlan', {
                patientID: patient.id,
                onSet: setPlan,
              })
            }
          />
        ) : null}
        <TextInputSingle
          title={t('TopicCreate.titleLabel')}
          placeHolder={t('TopicCreate.titlePickHolder')}
          value={title}
          onTextChange={setTitle}
        />
        <TextInputMultiline
          title={t('TopicCreate.contentLabel')}
          placeHolder={t('TopicCreate.contentPickHolder')}
          value={content}
          onTextChange={(text) => {
            setContent(text);
            form.current?.scrollToEnd({ animated: true });
          }}
        />
      </ScrollView>
      {creation.isPending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  faint: { opacity: 0.3 },
  form: { padding: 16 },
});
