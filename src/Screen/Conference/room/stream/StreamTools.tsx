import type { RefObject } from 'react';
import type { StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import { useRoomSettings } from '../../../../store/roomSettings';
import { CustomControls } from './CustomControls';
import { HLSPlayerStatsView } from './HLSPlayerStatsView';

/** What lies over a stream for those who look into it more closely */
export default function StreamTools({ player }: { player: RefObject<StreamPlayerRef | null> }) {
  const { showHLSStats, showCustomHLSPlayerControls } = useRoomSettings();
  const closeStats = () => useRoomSettings.setState({ showHLSStats: false });
  return (
    <>
      {showHLSStats ? <HLSPlayerStatsView player={player} onClosePress={closeStats} /> : null}
      {showCustomHLSPlayerControls ? <CustomControls player={player} /> : null}
    </>
  );
}
