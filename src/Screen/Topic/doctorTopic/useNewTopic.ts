/*
 * Gathers a plan, a text and files for a new topic and creates it. The caller gets the state with
 * its setters and one send function. After success the unsaved guard is released before moving on
 * to the topic, and a failure leaves everything in place for another attempt.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { useCreateTopic, usePatientPlans } from './queries';

/** A message to a patient, on one of his care plans, until it has become a topic. */
export const useNewTopic = (person_id: GivenId) => {
  const navigation = useNavigation();
  const { data: plans = [] } = usePatientPlans(person_id);
  const [chosenPlan, setPlan] = useState<PersonDisease>();
  const [content, setContent] = useState('');
  const [files, setFiles] = useState<PickedAttachment[]>([]);
  const { mutateAsync, isPending } = useCreateTopic();
  const leaveSaved = useUnsavedGuard(content !== '' || files.length > 0);
  // Until the doctor chooses, this follows the first plan of the list, even when the list is
  // loaded anew. With no plans it is undefined, and send stops with an alert.
  const plan = chosenPlan ?? plans[0];

  const send = useOneAtATime(async () => {
    const planId = plan?.care_team?.person_diseases_id;
    if (!planId) return showAlert('common.alertContent.alertCareplan');
    try {
      const { id: topic_id } = await mutateAsync({ planId, content, files });
      showToast(true, 'success', translate('NewTopic.createTopicSuccessfully'));
      // Read before the guard is released, so it tells whether the doctor was still here when the
      // answer came. If he had moved on, the topic exists but he isn't pulled into it.
      const isOpen = navigation.isFocused();
      leaveSaved();
      if (isOpen) navigate('TopicDetail', { topic_id, person_id, person_diseases_id: planId });
    } catch {
      const reason = translate('common.tryAgain');
      showToast(true, 'success', translate('NewTopic.createTopicFail'), reason);
    }
  });

  return {
    ...{ plans, plan, setPlan },
    ...{ content, setContent, files, setFiles },
    ...{ send, isSending: isPending },
  };
};
