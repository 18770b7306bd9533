/*
 * Draws a thin bar across today's column at the height of the present time. The time is kept as a
 * text that a timer reads again every second, and the position is worked out from that text and
 * the sizes in `ConfigsContext`.
 */
import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Colors } from '../../../../utils/colors';
import { hospitalNow } from '../../../../utils/hospitalClock';
import { columnOf } from '../../../../utils/week';
import { ConfigsContext } from './records';

/** "1 8 30" on a Monday */
const readClock = () => {
  const now = hospitalNow();
  return `${columnOf(now)} ${now.format('H m')}`;
};

/** Marks the present time in the week. */
export const NowLine = () => {
  const { startHour, endHour, cellWidth, cellHeight } = useContext(ConfigsContext);
  // React skips the render when the new text equals the old one, so the bar is drawn again once a
  // minute, not each second.
  const [clock, setClock] = useState(readClock);

  useEffect(() => {
    const timer = setInterval(() => setClock(readClock()), 1000);
    // Without this the timer would go on after the table is gone.
    return () => clearInterval(timer);
  }, []);

  // "1 8 30" with a `startHour` of 7 gives left 0 and top 1.5 cells.
  const [day = 1, hour = 0, minute = 0] = clock.split(' ').map(Number);
  // The row of `endHour` itself still belongs to the grid: with 20 the bar shows until 20:59.
  if (hour < startHour || hour > endHour) return null;
  return (
    <View
      pointerEvents="none"
      style={{
        backgroundColor: Colors.warning_50,
        height: 2,
        left: (day - 1) * cellWidth,
        position: 'absolute',
        top: (hour - startHour + minute / 60) * cellHeight,
        width: cellWidth,
        zIndex: 3,
      }}
    />
  );
};
