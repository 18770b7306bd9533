import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pager } from '../../../../meeting/Pager';
import type { Nodes } from '../../../../meeting/peerTrackNodes';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { gridPages, isInSpotlight } from '../people';
import { StageTile } from './StageTile';

type Props = {
  tiles: Nodes;
  media?: MediaShelf;
  spotlight?: string | null;
  isPortrait: boolean;
};

/** Those on the stage, a few to a page. Only the pictures of the page in sight are sent here. */
export const StageGrid = ({ tiles, media, spotlight, isPortrait }: Props) => {
  const pages = gridPages(tiles, isPortrait ? 4 : 2, spotlight);
  const [turnedTo, setCurrent] = useState(0);
  const current = Math.min(turnedTo, pages.length - 1);
  const inSight = useRef<string>(undefined);

  useEffect(() => {
    if (spotlight) setCurrent(0);
  }, [spotlight]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the pages are cut anew only by turning the phone
  useEffect(() => {
    const index = pages.findIndex((page) => page.some(({ id }) => id === inSight.current));
    if (index >= 0) setCurrent(index);
  }, [isPortrait]);

  useEffect(() => {
    inSight.current = pages[current]?.[0]?.id;
  });

  return (
    <Pager
      pages={pages.map((page) => ({
        id: page[0]?.id ?? '',
        isScreen: page[0]?.track?.source === 'screen',
      }))}
      current={current}
      onTurn={setCurrent}
      renderPage={(index) => {
        const page = pages[index] ?? [];
        const isGrid = isPortrait && page.length > 3;
        return (
          <View style={[styles.page, !isPortrait && styles.row, isGrid && styles.grid]}>
            {page.map((node) => (
              <View key={node.id} style={isGrid ? styles.quarter : styles.share}>
                <StageTile
                  node={node}
                  media={index === current ? media : undefined}
                  isAlone={page.length === 1}
                  isWhole={isInSpotlight(node, spotlight)}
                />
              </View>
            ))}
          </View>
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, padding: 2 },
  row: { flexDirection: 'row' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  share: { flex: 1, padding: 2 },
  quarter: { height: '50%', padding: 2, width: '50%' },
});
