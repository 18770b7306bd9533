/*
 * Divides the tiles into pages and lays each page out as a grid. gridPages makes the pages,
 * useSight keeps track of which one is looked at, and Pager draws them through renderPage. The
 * number of tiles on a page and the shape of the room give the columns; rows, sizes and
 * proportions follow from these.
 */
import { StyleSheet, View } from 'react-native';
import { Pager } from '../../../../meeting/Pager';
import type { Nodes } from '../../../../meeting/peerTrackNodes';
import { useSight } from '../../../../meeting/useSight';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { gridPages, isInSpotlight } from '../people';
import type { RoomShape } from '../roomShape';
import { StageTile } from './StageTile';

type Props = {
  tiles: Nodes;
  media?: MediaShelf;
  spotlight?: string | null;
  shape: RoomShape;
  onStopScreen?: () => void;
};

/** How many are on a page */
const MOST: Record<RoomShape, number> = { upright: 4, lying: 2, large: 9 };

/**
 * The count has to be at least 1: without a tile there would be no columns to divide by.
 */
const columnsFor = (count: number, shape: RoomShape) => {
  // Upright, up to three tiles lie one below the other, and four make two rows of two.
  if (shape === 'upright') return count > 3 ? 2 : 1;
  // Lying, all are in one row. On a large screen the grid is nearly square: 5 tiles give 3
  // columns, as the root of 5 is about 2.24.
  return shape === 'lying' ? count : Math.ceil(Math.sqrt(count));
};

/** Those on the stage, a few to a page. Only the pictures of the page in sight are sent here. */
export const StageGrid = ({ tiles, media, spotlight, shape, onStopScreen }: Props) => (
  <Pager
    isAlwaysMarked
    sight={useSight(gridPages(tiles, MOST[shape], spotlight))}
    renderPage={({ nodes }, isInSight) => {
      // Counted from the tiles really on this page, so a last page with few of them shows them
      // larger.
      const columns = columnsFor(nodes.length, shape);
      // Rounded up for a row that isn't full: 5 tiles in 3 columns need 2 rows.
      const rows = Math.ceil(nodes.length / columns);
      const height = `${100 / rows}%` as const;
      // In flatter pictures than those of a camera, heads would be cut off.
      const aspectRatio = (16 * columns) / (9 * rows);
      // For 3 columns and 2 rows the ratio is 48 to 18, which leaves 16 to 9 for each tile.
      return (
        <View style={[styles.page, shape === 'large' && [styles.large, { aspectRatio }]]}>
          {nodes.map((node) => (
            <View key={node.id} style={[styles.tile, { height, width: `${100 / columns}%` }]}>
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

/**
 * Tiles wrap into rows by their width in percent, and a last row that isn't full is centred.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 2 },
  large: { alignSelf: 'center', maxWidth: '100%' },
  tile: { padding: 2 },
});
