/*
 * Loads the sign settings of one plan and shows a row for each. The plan found by `usePlan` feeds
 * both the query and, through its id, the row renderer, so rows and list belong to the same plan.
 */
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { usePlan } from '../plan';
import { useSignSettings } from './queries';
import { useSignRow } from './useSignRow';

/** Which vital signs are watched on a plan, how often and within which thresholds. */
export default function SettingVitalSigns() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const signs = useSignSettings(plan);
  const renderSign = useSignRow(plan.planId);

  // The rows sit in the list's header, since `PagedList` gets no pages here; it contributes the
  // scrolling and the pull to refresh, which loads the settings again.
  return (
    <ScreenFrame>
      <PatientHeader of={plan} title={t('SettingParameter.title')} />
      <PagedList
        header={
          <Loaded isPart query={signs} empty={<EmptyList />}>
            {(settings) => settings.map(renderSign)}
          </Loaded>
        }
        onRefresh={signs.refetch}
        contentStyle={{ padding: 16 }}
      />
    </ScreenFrame>
  );
}
