import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { localTime } from '../../../utils/dates';
import { TIME_AND_DAY } from '../../../utils/timeFormats';
import type { CareplanParams } from '../routes';
import { ContactsTab } from './parts/ContactsTab';
import { HealthInformationTab } from './parts/HealthInformationTab';
import { InfoRow } from './parts/InfoRow';
import { mainDoctorOf } from './records';

/** An earlier state of a plan. It says of when, since it looks like the present one. */
export default function CareplanHistoryDetail() {
  const t = useText();
  const { careplan } = useRoute<RouteProp<CareplanParams, 'CareplanHistoryDetail'>>().params;
  const mainDoctor = mainDoctorOf(careplan.care_team);
  const changedAt = localTime(careplan.created_at).format(TIME_AND_DAY);
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('CareplanHistory.title')}
        subTitle={[changedAt, careplan.person?.name].filter(Boolean).join(' • ')}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: 40 }}>
        <HealthInformationTab carePlan={careplan} />
        {/* Who was responsible then: he may have handed over since. */}
        {mainDoctor?.name ? <InfoRow tx="common.mainDoctor" value={mainDoctor.name} /> : null}
        {/* A colleague may have put another number in place of that of the family. */}
        {careplan.contact_name || careplan.contact_phone ? (
          <ContactsTab carePlan={careplan} />
        ) : null}
      </ScrollView>
    </ScreenFrame>
  );
}
