import { StyleSheet, View } from 'react-native';
import { Pager } from '../../../../meeting/Pager';
import type { Nodes } from '../../../../meeting/peerTrackNodes';
import { useSight } from '../../../../meeting/useSight';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { gridPages, isInSpotlight } from '../people';
import { StageTile } from './StageTile';

type Props = {
  tiles: Nodes;
  media?: MediaShelf;
  spotlight?: string | null;
  isPortrait: boolean;
  onStopScreen?: () => void;
};

/** Those on the stage, a few to a page. Only the pictures of the page in sight are sent here. */
export const StageGrid = ({ tiles, media, spotlight, isPortrait, onStopScreen }: Props) => (
  <Pager
    isAlwaysMarked
    sight={useSight(gridPages(tiles, isPortrait ? 4 : 2, spotlight))}
    renderPage={({ nodes }, isInSight) => {
      const isGrid = isPortrait && nodes.length > 3;
      return (
        <View style={[styles.page, !isPortrait && styles.row, isGrid && styles.grid]}>
          {nodes.map((node) => (
            <View key={node.id} style={isGrid ? styles.quarter : styles.share}>
              <StageTile
                node={node}
                media={isInSight ? media : undefined}
                isAlone={nodes.length === 1}
                isWhole={isInSpotlight(node, spotlight)}
                onStopScreen={onStopScreen}
              />
            </View>
          ))}
        </View>
      );
    }}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: 2 },
  row: { flexDirection: 'row' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  share: { flex: 1, padding: 2 },
  quarter: { height: '50%', padding: 2, width: '50%' },
});
