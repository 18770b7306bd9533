import { useState } from 'react';
import { tellFailure } from '../../api/tellFailure';

type Monitored = 0 | 1;
type Tick = { isMonitored: Monitored; state: 'saving' | 'failed' };

/**
 * The switches in a list of settings. If saving one fails, it stays as the doctor has set it,
 * marked as not saved, until he tries again.
 */
export const useMonitorTicks = <Row extends { is_monitor?: Monitored | null }>(
  keyOf: (row: Row) => string | number,
  save: (row: Row, isMonitored: Monitored) => Promise<unknown>,
) => {
  const [ticks, setTicks] = useState<Record<string, Tick | undefined>>({});

  const send = async (row: Row, isMonitored: Monitored) => {
    const setTick = (tick?: Tick) => setTicks((all) => ({ ...all, [keyOf(row)]: tick }));
    setTick({ isMonitored, state: 'saving' });
    try {
      await save(row, isMonitored);
      setTick();
    } catch (failure) {
      setTick({ isMonitored, state: 'failed' });
      tellFailure(failure);
    }
  };

  return (row: Row) => {
    const tick = ticks[keyOf(row)];
    const isMonitored = (tick?.isMonitored ?? row.is_monitor) === 1;
    return {
      isMonitored,
      state: tick?.state,
      onToggle: () => void send(row, isMonitored ? 0 : 1),
      onRetry: () => void send(row, isMonitored ? 1 : 0),
    };
  };
};
