import { useState } from 'react';
import type { GivenId } from '../../api/records/values';
import { lateNews } from '../../Components/forms/lateNews';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePatientName } from '../Careplan/queries';

type Monitored = 0 | 1;
type Tick<Row> = {
  isMonitored: Monitored;
  /** Absent once the tick is saved */
  state?: 'saving' | 'failed';
  /** The row as the list had it when the switch was pressed */
  row: Row;
};

/**
 * The switches in a list of settings. If saving one fails, it stays as the doctor has set it,
 * marked as not saved, until he tries again.
 */
export const useMonitorTicks = <Row extends { is_monitor?: Monitored | null }>(
  keyOf: (row: Row) => string | number,
  save: (row: Row, isMonitored: Monitored) => Promise<unknown>,
  planId: GivenId,
) => {
  const screen = useOwnScreen();
  const name = usePatientName({ planId });
  const [ticks, setTicks] = useState<Record<string, Tick<Row> | undefined>>({});

  const send = async (row: Row, isMonitored: Monitored) => {
    const setTick = (state?: Tick<Row>['state']) =>
      setTicks((all) => ({ ...all, [keyOf(row)]: { isMonitored, state, row } }));
    setTick('saving');
    const late = lateNews({ matter: 'SettingParameter.title', name }, screen);
    try {
      await save(row, isMonitored);
      setTick();
    } catch (failure) {
      setTick('failed');
      late.tellFailure(failure);
    }
  };

  return (row: Row) => {
    const known = ticks[keyOf(row)];
    // Only the answer was lost, or a colleague has set the same.
    const isStored = known?.state === 'failed' && known.isMonitored === (row.is_monitor ?? 0);
    // A saved tick counts until the list has been reloaded, which may fail. Then its row is a new
    // one.
    const isCurrent = known?.state ? !isStored : known?.row === row;
    const tick = isCurrent ? known : undefined;
    const isMonitored = (tick?.isMonitored ?? row.is_monitor) === 1;
    return {
      isMonitored,
      state: tick?.state,
      onToggle: () => void send(row, isMonitored ? 0 : 1),
      onRetry: () => void send(row, isMonitored ? 1 : 0),
    };
  };
};

/** What a row of such a list gets */
export type MonitorTick = ReturnType<ReturnType<typeof useMonitorTicks>>;
