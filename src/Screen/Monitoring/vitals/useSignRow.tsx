/*
 * Gives a settings list the function that draws one of its rows. The hook fetches the texts and
 * the tick state once for the whole list, so the returned function calls no hooks and may run for
 * any number of signs.
 */
import type { GivenId } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { MonitorRow } from '../parts/MonitorRow';
import { useMonitorTicks } from '../useMonitorTicks';
import { saveSignSetting } from './queries';
import type { SignSetting } from './records';

const keyOf = ({ code }: SignSetting) => code;

/** Draws the vital signs of the settings, each with its thresholds and what the doctor ticks. */
export const useSignRow = (planId: GivenId, hasSwitch?: boolean) => {
  const t = useText();
  const tickOf = useMonitorTicks(
    keyOf,
    (setting: SignSetting, is_monitor) => saveSignSetting(planId, setting, is_monitor),
    planId,
  );

  // A threshold of 0 or null counts as not set: 36 and 38 give "36 - 38", 38 alone as the maximum
  // gives "Max : 38". Empty parts are dropped before joining, so no stray comma remains.
  const describe = ({ min_threshold: min, max_threshold: max, cycle, cycle_unit }: SignSetting) => {
    const single = min ? `Min : ${min}` : max && `Max : ${max}`;
    const thresholds = min && max ? `${min} - ${max}` : single;
    const often = cycle && cycle_unit && `${t('SettingParameter.monitor')} ${cycle} ${cycle_unit}`;
    return [thresholds, often].filter(Boolean).join(', ');
  };

  return (setting: SignSetting) => (
    <MonitorRow
      key={setting.code}
      title={setting.unit ? `${setting.name} (${setting.unit})` : setting.name}
      text={describe(setting)}
      hasSwitch={hasSwitch}
      {...tickOf(setting)}
    />
  );
};
