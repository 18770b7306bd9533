/*
 * Holds the message as form values and turns them, through messageOf, into the body that is
 * posted. The same function decides whether Send is enabled, so what is checked is what is sent.
 * Patient and plan come either from the route or from two picker screens that hand their choice
 * back through onSet. Once saved, the form gives way to the topic that the save returned.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { PersonDisease } from '../../api/records/carePlans';
import type { Person } from '../../api/records/patients';
import { IconButton } from '../../Components/buttons/IconButton';
import { FormPicker } from '../../Components/forms/FormPicker';
import { FormScreen } from '../../Components/forms/FormScreen';
import { TextInputMultiline, TextInputSingle } from '../../Components/forms/FormTextInput';
import { useForm } from '../../Components/forms/useForm';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePatientName } from '../Careplan/queries';
import { planName } from '../Careplan/records';
import { useCreateTopic } from './queries';
import type { TopicParams } from './routes';

type Values = { patient?: Person; plan?: PersonDisease; title: string; content: string };

/**
 * No patient and no plan: both stay undefined until a picker sets them.
 */
const initial: Values = { title: '', content: '' };

/** A first message to a patient about one of his care plans. */
export default function CreateTopic() {
  const t = useText();
  const screen = useOwnScreen();
  const { person_diseases_id, person_id } =
    useRoute<RouteProp<TopicParams, 'CreateTopic'>>().params ?? {};
  // It takes both ids to fix the recipient. With one alone the patient picker is still shown.
  const isFixed = !!person_diseases_id && !!person_id;
  // Text typed for plan 7001 is kept as "topic 7001", apart from that for 7002. The form and
  // useCreateTopic must be given the same name.
  const draft = `topic ${person_diseases_id}`;
  const createTopic = useCreateTopic(draft);
  const patientName = usePatientName({ planId: person_diseases_id });

  // With fixed ids a chosen patient or plan is ignored. The receiver is the account, user_id, not
  // the patient's id. With nothing chosen, Number(undefined) gives NaN and the plan is '', both of
  // which count as missing in canSend.
  const messageOf = ({ patient, plan, title, content }: Values) => ({
    title: title.trim(),
    content: content.trim(),
    receiverUserId: Number((!isFixed && patient?.user_id) || person_id),
    person_disease_id: (!isFixed && plan?.id) || person_diseases_id || '',
  });

  const form = useForm({
    initial,
    draft,
    about: (values) => ({
      matter: 'Topic.createTopic2',
      name: values.patient?.name ?? patientName,
    }),
    save: (values) => createTopic(messageOf(values)),
    onSaved: (topicItem, leave) => leave(() => screen.replace('TopicDetails', { topicItem })),
  });
  const { patient, plan, title, content } = form.values;
  // All four fields must be truthy: a title of blanks, trimmed to '', is enough to keep Send
  // disabled.
  const canSend = Object.values(messageOf(form.values)).every(Boolean);

  return (
    <FormScreen
      tx="Topic.createTopic2"
      subTitle={patient?.name ?? patientName}
      RightComponents={
        <IconButton
          icon={Images.SENT_CIRCLE}
          label={t('TopicDetail.AddAnswerModal.postComment')}
          disabled={!canSend}
          onPress={form.submit}
          size={36}
          style={!canSend && styles.faint}
        />
      }
      isSaving={form.isSaving}
      isLost={form.isLost}
    >
      <View>
        {isFixed ? null : (
          <FormPicker
            title={t('TopicCreate.patientNameLabel')}
            value={patient?.name}
            placeHolder={t('TopicCreate.patientPickHolder')}
            onPress={() =>
              screen.navigate('CreateTopicChoosePatient', {
                // The plan goes in the same change as the patient. Otherwise the former patient's
                // plan would still satisfy canSend and be sent with the new patient's message.
                onSet: (chosen) => form.change({ patient: chosen, plan: undefined }),
              })
            }
          />
        )}
        {patient?.user_id ? (
          <FormPicker
            title={t('TopicCreate.careplanLabel')}
            value={plan && planName(plan, t)}
            placeHolder={t('TopicCreate.careplanPickHolder')}
            onPress={() =>
              screen.navigate('CreateTopicChooseCarePlan', {
                patientID: patient.id,
                onSet: (chosen) => form.change({ plan: chosen }),
              })
            }
          />
        ) : null}
        <TextInputSingle
          autoFocus={isFixed}
          title={t('TopicCreate.titleLabel')}
          placeHolder={t('TopicCreate.titlePickHolder')}
          value={title}
          onTextChange={(text) => form.change({ title: text })}
        />
        <TextInputMultiline
          title={t('TopicCreate.contentLabel')}
          placeHolder={t('TopicCreate.contentPickHolder')}
          value={content}
          onTextChange={(text) => form.change({ content: text })}
        />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.3 } });
