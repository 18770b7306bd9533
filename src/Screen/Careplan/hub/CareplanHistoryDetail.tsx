import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import type { CareplanParams } from '../routes';
import { HealthInformationTab } from './parts/HealthInformationTab';

/** An earlier state of a plan. */
export default function CareplanHistoryDetail() {
  const t = useText();
  const { params } = useRoute<RouteProp<CareplanParams, 'CareplanHistoryDetail'>>();
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('CareplanHistory.title')}
        subTitle={params.careplan.person?.name}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: 40 }}>
        <HealthInformationTab carePlan={params.careplan} />
      </ScrollView>
    </ScreenFrame>
  );
}
