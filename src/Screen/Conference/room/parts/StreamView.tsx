/*
 * Plays the stream of the room for those who only watch, and lays the emoticons over it. The view
 * measures itself, and the player gets the largest size that fits with the chosen proportions.
 * Until there is an address, a text tells how far the stream has come. The tools reach the player
 * through a ref that both share.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { lazyPart } from '../../../../Components/frame/lazyPart';
import { StreamPlayer } from '../../../../meeting/StreamPlayer';
import type { StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import type { RoomAccess } from '../../../../meeting/useRoom';
import type { Peer, RoomNotes } from '../../../../platform/videoRooms/records';
import { useRoomSettings } from '../../../../store/roomSettings';
import { roomTexts } from '../roomTexts';
import { HLSPlayerEmoticons } from '../stream/HLSPlayerEmoticons';

/**
 * Loaded when one of its two settings is on and there is a stream; if that fails, the stream plays
 * on without the tools.
 */
const StreamTools = lazyPart(
  () => import('../stream/StreamTools'),
  () => null,
);

type Props = { room?: RoomAccess; peers: readonly Peer[]; notes: RoomNotes };

/** The room as its viewers have it: one picture, some seconds late */
export default function StreamView({ room, peers, notes: { streamUrl, streamedSince } }: Props) {
  const settings = useRoomSettings();
  const { value: aspectRatio } = settings.hlsAspectRatio;
  // A ref and not a state, so that the arrival of the player doesn't cause another drawing.
  const player = useRef<StreamPlayerRef>(null);
  // Zero until the first layout, so the player starts without a width and gets its size right
  // after.
  const [space, setSpace] = useState({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setSpace(layout);

  // With a ratio of 1.5, a space of 800 by 400 gives a width of 600 and uses the full height; a
  // space of 300 by 400 gives 300, and the height becomes 200.
  return (
    <View onLayout={measure} style={styles.view}>
      {streamUrl ? (
        <StreamPlayer
          url={streamUrl}
          hasControls={settings.enableHLSPlayerControls}
          playerRef={player}
          style={{ aspectRatio, width: Math.min(space.width, space.height * aspectRatio) }}
        />
      ) : (
        <Text role="status" style={styles.text}>
          {streamedSince
            ? 'Trying to load empty source...'
            : 'Waiting for the Streaming to start...'}
        </Text>
      )}
      <HLSPlayerEmoticons room={room} peers={peers} />
      {streamUrl && (settings.showHLSStats || settings.showCustomHLSPlayerControls) ? (
        <StreamTools player={player} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  text: { ...roomTexts.reading, textAlign: 'center' },
});
