/*
 * Draws rows of buttons over the bottom of a stream, each of which calls one method of the player.
 * The buttons come from a table, so a new one needs only a label and a call. No state is kept
 * here.
 */
import type { RefObject } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import type { StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Control = [label: string, press: (player: StreamPlayerRef) => void];

/**
 * Labels are the keys of the buttons and the first one is the key of its row, so they must differ
 * within a row, and so must the first labels.
 */
const rows: Control[][] = [
  [
    ['Play', (player) => player.startAnew()],
    ['Stop', (player) => player.stop()],
    ['Pause', (player) => player.pause()],
    ['Resume', (player) => player.resume()],
  ],
  [
    ['Forward 5 sec', (player) => player.seekBy(5)],
    ['Backward 5 sec', (player) => player.seekBy(-5)],
  ],
  [
    ['Go to Live', (player) => player.startAnew()],
    ['Low Volume to `50`', (player) => player.setVolume(0.5)],
  ],
];

/**
 * The ref is read at the moment of the press, not while drawing; as long as it holds no player, a
 * press does nothing.
 */
export const CustomControls = ({ player }: { player: RefObject<StreamPlayerRef | null> }) => (
  <View style={styles.controls}>
    {rows.map((row) => (
      <View key={row[0]?.[0]} style={styles.row}>
        {row.map(([label, press]) => (
          <Touchable
            key={label}
            onPress={() => player.current && press(player.current)}
            style={styles.button}
          >
            <Text style={roomTexts.text}>{label}</Text>
          </Touchable>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  controls: { bottom: 0, gap: 8, left: 0, padding: 8, position: 'absolute', right: 0 },
  row: { flexDirection: 'row', gap: 8 },
  button: {
    alignItems: 'center',
    backgroundColor: roomColors.raised,
    borderRadius: 8,
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 4,
  },
});
