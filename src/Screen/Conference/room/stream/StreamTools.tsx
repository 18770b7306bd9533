/*
 * Shows the statistics, the controls, both or neither, as the room settings say, and hands the
 * same player ref to each.
 */
import type { RefObject } from 'react';
import type { StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import { useRoomSettings } from '../../../../store/roomSettings';
import { CustomControls } from './CustomControls';
import { HLSPlayerStatsView } from './HLSPlayerStatsView';

/** Statistics and controls over a stream, for testing it */
export default function StreamTools({ player }: { player: RefObject<StreamPlayerRef | null> }) {
  const { showHLSStats, showCustomHLSPlayerControls } = useRoomSettings();
  // Closing writes to the store, so the statistics stay hidden until the setting is turned on
  // again. The other settings are kept, as setState merges.
  const closeStats = () => useRoomSettings.setState({ showHLSStats: false });
  return (
    <>
      {showHLSStats ? <HLSPlayerStatsView player={player} onClosePress={closeStats} /> : null}
      {showCustomHLSPlayerControls ? <CustomControls player={player} /> : null}
    </>
  );
}
