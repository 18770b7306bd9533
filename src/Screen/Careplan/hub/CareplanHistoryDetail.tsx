import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { hospitalTime } from '../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../utils/timeFormats';
import { TeamRole } from '../records';
import type { CareplanParams } from '../routes';
import { ContactsTab } from './parts/ContactsTab';
import { HealthInformationTab } from './parts/HealthInformationTab';
import { InfoRow } from './parts/InfoRow';
import { namesIn } from './records';

/** An earlier state of a plan. It says of when, since it looks like the present one. */
export default function CareplanHistoryDetail() {
  const t = useText();
  const { careplan } = useRoute<RouteProp<CareplanParams, 'CareplanHistoryDetail'>>().params;
  const team = [
    ['common.mainDoctor', namesIn(careplan.care_team, TeamRole.main, t)],
    ['common.treatmentDoctor', namesIn(careplan.care_team, TeamRole.treating, t)],
    ['common.supporter', namesIn(careplan.care_team, TeamRole.supporter, t)],
  ] as const;
  const changedAt = hospitalTime(careplan.created_at).format(TIME_AND_DAY);
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('CareplanHistory.title')}
        subTitle={[changedAt, careplan.person?.name].filter(Boolean).join(' • ')}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: 40 }}>
        <HealthInformationTab carePlan={careplan} />
        {/* Whoever was in the team could read all, if only for a minute. */}
        {team.map(([tx, names]) => (names ? <InfoRow key={tx} tx={tx} value={names} /> : null))}
        {/* A colleague may have put another number in place of that of the family. */}
        {careplan.contact_name || careplan.contact_phone ? (
          <ContactsTab carePlan={careplan} />
        ) : null}
      </ScrollView>
    </ScreenFrame>
  );
}
