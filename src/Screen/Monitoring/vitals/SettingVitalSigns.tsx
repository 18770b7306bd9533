import { FlatList, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { LoadingOrFailed } from '../../../Components/lists/LoadingOrFailed';
import { useText } from '../../../i18n/useText';
import { MonitorRow } from '../parts/MonitorRow';
import { usePlan } from '../plan';
import { useMonitorTicks } from '../useMonitorTicks';
import { useSaveSignSetting, useSignSettings } from './queries';
import type { SignSetting } from './records';

const keyOf = ({ code }: SignSetting) => code;

/** Which vital signs are watched on a plan, how often and within which thresholds. */
export default function SettingVitalSigns() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const signs = useSignSettings(plan);
  const tickOf = useMonitorTicks(keyOf, useSaveSignSetting(plan.planId));

  const describe = ({ min_threshold: min, max_threshold: max, cycle, cycle_unit }: SignSetting) => {
    const thresholds = min && max && `${min} - ${max}`;
    const often = cycle && cycle_unit && `${t('SettingParameter.monitor')} ${cycle} ${cycle_unit}`;
    return [thresholds, often].filter(Boolean).join(', ');
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('SettingParameter.title')} />
      {signs.data ? (
        <FlatList
          data={signs.data}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <MonitorRow
              title={item.unit ? `${item.name} (${item.unit})` : item.name}
              text={describe(item)}
              {...tickOf(item)}
            />
          )}
          ListEmptyComponent={<EmptyList />}
          refreshing={signs.isRefetching}
          onRefresh={() => void signs.refetch()}
          contentContainerStyle={styles.list}
        />
      ) : (
        <LoadingOrFailed query={signs} />
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: 16 } });
