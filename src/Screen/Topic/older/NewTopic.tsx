/*
 * Lets a doctor write the first message of a topic to a patient, on one of the patient's care
 * plans and with files if wanted. Text, plan and files are drafts under keys made from the
 * patient, so they can outlive the screen. Submitting goes through the form: the plan is checked,
 * the topic created, and then the screen gives way to the new topic. A refusal is told to the
 * doctor and leaves him on the form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, TextInput, View } from 'react-native';
import { reasonOf } from '../../../api/reasonOf';
import type { PersonDisease } from '../../../api/records/carePlans';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useForm } from '../../../Components/forms/useForm';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { growing } from '../../../Components/texts/growing';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDraft } from '../../../session/useDraft';
import { Colors, getColor } from '../../../utils/colors';
import {
  type PickedAttachment,
  pickDocumentAttachment,
  pickPhotoAttachments,
} from '../../../utils/files/pickAttachments';
import { useIsPreparing } from '../../../utils/files/preparing';
import { tell } from '../../../utils/tell';
import { AttachmentStrip } from './parts/AttachmentStrip';
import { Labelled } from './parts/Labelled';
import { PlanChoice, PlanPlace } from './parts/PlanChoice';
import { useCreateDoctorTopic, usePatientPlans } from './queries';
import type { NewTopicParams, TopicDetailParams } from './records';

type Routes = { NewTopic: NewTopicParams; TopicDetail: TopicDetailParams };

/** Opens a topic with a patient. */
export default function NewTopic() {
  const t = useText();
  const screen = useOwnScreen();
  const { name, person_id } = useRoute<RouteProp<Routes, 'NewTopic'>>().params;
  const plans = usePatientPlans(person_id);
  // Keeps messages to different patients apart: for patient 20001 the keys are "message 20001",
  // "message 20001/plan" and "message 20001/files".
  const draft = `message ${person_id}`;
  // Set during rendering below, which React allows for a component's own state as long as a
  // condition ends it. Here it is the missing plan: with Gout and Asthma loaded, Gout is set, and
  // the next pass skips the line.
  const [plan, setPlan] = useDraft<PersonDisease | undefined>(`${draft}/plan`, undefined);
  // Preselect the latest plan once: a plan created meanwhile must not become the message's plan.
  if (!plan && plans.data?.[0]) setPlan(plans.data[0]);
  // Stays undefined without a plan, but also for a plan without a care team; the check below stops
  // both.
  const planId = plan?.care_team?.person_diseases_id;

  const [files, setFiles] = useDraft<PickedAttachment[]>(`${draft}/files`, []);
  // Gets the same key as the form, which ties the creation to this one message.
  const createTopic = useCreateDoctorTopic(draft);
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: { content: '' },
    draft,
    hasMore: files.length > 0,
    // Looks only at the plan, because the send button is already disabled while the text is empty.
    check: () => (planId ? undefined : 'common.alertContent.alertCareplan'),
    about: () => ({ matter: 'NewTopic.message', name }),
    // The empty string only satisfies the type: check has refused a missing planId before save is
    // reached.
    save: ({ content }) => createTopic({ planId: planId ?? '', content, files }),
    // Success is confirmed first, then the screen is left through the form's leave, with the
    // navigation handed over as a callback.
    onSaved: ({ id: topic_id }, leave, confirm) => {
      confirm('NewTopic.createTopicSuccessfully');
      const topic = { topic_id, person_id, person_diseases_id: planId };
      // Replacing, not adding, a screen means that going back from the topic doesn't return to a
      // form already sent.
      leave(() => screen.replace('TopicDetail', topic));
    },
    // Prefers the reason given with the failure and falls back to a general request to try again.
    onRefused: (failure) =>
      tell(t('NewTopic.createTopicFail'), {
        more: reasonOf(failure) || t('common.tryAgain'),
      }),
  });
  // Disables the send button while an attachment is still being prepared. The message would
  // otherwise go out without it, since only finished files are in the list.
  const isPreparing = useIsPreparing();

  return (
    <FormScreen
      tx="NewTopic.message"
      header={
        <HeaderCustom
          showBack
          title={t('NewTopic.message')}
          subTitle={name}
          customBackIconStyle={styles.back}
          RightComponents={
            <PrimaryButton
              tx="NewTopic.postComment"
              disabled={!values.content || isPreparing}
              onPress={submit}
              customStyle={styles.send}
            />
          }
        />
      }
      isSaving={isSaving}
      isLost={isLost}
    >
      <Labelled tx="NewTopic.sendTo" text={name} />
      <Loaded isPart spinner={<PlanPlace />} query={plans}>
        {(known) => <PlanChoice plans={known} chosen={plan} onChoose={setPlan} />}
      </Loaded>
      <TextInput
        multiline
        numberOfLines={5}
        value={values.content}
        onChangeText={(content) => change({ content })}
        aria-label={t('NewTopic.contentPlaceholder')}
        placeholder={t('NewTopic.contentPlaceholder')}
        placeholderTextColor={getColor('text-muted')}
        style={[textStyles.text, styles.message]}
      />
      <View style={styles.pickers}>
        <IconButton
          icon={Images.UPLOAD_IMAGE}
          label={t('components.image')}
          onPress={() => void pickPhotoAttachments(setFiles)}
          style={styles.picker}
        />
        <IconButton
          icon={Images.UPLOAD_FILE}
          label={t('components.document')}
          onPress={() => void pickDocumentAttachment(setFiles)}
          style={styles.picker}
        />
      </View>
      <AttachmentStrip files={files} setFiles={setFiles} />
    </FormScreen>
  );
}

/**
 * The message field spreads the growing style first and then sets its own minimum height, so the
 * later key wins.
 */
const styles = StyleSheet.create({
  back: { tintColor: Colors.gray_600 },
  send: {
    alignSelf: 'center',
    backgroundColor: Colors.blue_570,
    minHeight: 40,
    paddingVertical: 8,
  },
  message: { ...growing, minHeight: 100, textAlignVertical: 'top' },
  pickers: { flexDirection: 'row', gap: 8 },
  picker: { height: 44, width: 44 },
});
