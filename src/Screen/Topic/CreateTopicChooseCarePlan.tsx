/*
 * Lists the care plans of the patient with the given patientID and hands the picked one, whole, to
 * the onSet of the screen that opened it. The choice is kept there, not here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { useText } from '../../i18n/useText';
import { planName } from '../Careplan/records';
import { PickerRow } from './parts/PickerRow';
import { usePlansOf } from './queries';
import type { TopicParams } from './routes';

export default function CreateTopicChooseCarePlan() {
  const t = useText();
  // Both parameters are needed: there is no fallback as in CreateTopic, where params may be
  // missing.
  const { patientID, onSet } =
    useRoute<RouteProp<TopicParams, 'CreateTopicChooseCarePlan'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('TopicCreate.careplanPickHolder')} />
      <PagedList
        pages={usePlansOf(patientID)}
        renderRow={(plan) => <PickerRow name={planName(plan, t)} onPick={() => onSet(plan)} />}
      />
    </ScreenFrame>
  );
}
