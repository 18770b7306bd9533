import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import { Colors } from '../utils/colors';
import { MeetingTile } from './MeetingTile';
import { Pager } from './Pager';
import type { PeerTrackNode } from './peerTrackNodes';

type Props = { pages: PeerTrackNode[]; media?: MediaShelf };

/** One large picture, or several to turn through; the last is whom the doctor follows. */
export const Stage = ({ pages, media }: Props) => {
  const [current, setCurrent] = useState(0);
  const last = pages.at(-1)?.id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: for whoever comes last, not for each picture
  useEffect(() => setCurrent(Math.max(0, pages.length - 1)), [last]);

  return (
    <View style={styles.stage}>
      <Pager
        pages={pages.map(({ id, track }) => ({ id, isScreen: track?.source === 'screen' }))}
        current={current}
        onTurn={setCurrent}
        renderPage={(index) => {
          const node = pages[index];
          return node ? <MeetingTile node={node} media={media} /> : null;
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({ stage: { backgroundColor: Colors.black, flex: 1 } });
