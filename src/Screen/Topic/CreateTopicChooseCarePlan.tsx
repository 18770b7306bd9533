import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { PagedList } from '../../Components/lists/PagedList';
import { useText } from '../../i18n/useText';
import { PickerRow } from './parts/PickerRow';
import { usePlansOf } from './queries';
import type { TopicParams } from './routes';

export default function CreateTopicChooseCarePlan() {
  const t = useText();
  const { patientID, onSet } =
    useRoute<RouteProp<TopicParams, 'CreateTopicChooseCarePlan'>>().params;
  const plans = usePlansOf(patientID);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('TopicCreate.careplanPickHolder')} />
      {patientID ? (
        <PagedList
          pages={plans}
          keyOf={({ id }) => id}
          renderRow={(plan) => <PickerRow name={plan.diseases_name} onPick={() => onSet(plan)} />}
        />
      ) : (
        <EmptyList />
      )}
    </ScreenFrame>
  );
}
