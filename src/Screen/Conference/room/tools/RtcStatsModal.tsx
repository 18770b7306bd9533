/*
 * Shows the connection figures of one track at a time, picked from a menu of the microphones and
 * cameras in the room. The peers are flattened into entries, the track of the present entry goes
 * to useTrackFigures, and each set of figures that comes back is drawn as a group of cards. The
 * switch at the top writes to the shared room settings and has no effect on the figures listed
 * here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import type { Peer } from '../../../../platform/videoRooms/records';
import type { TrackFigures } from '../../../../platform/videoRooms/trackFigures';
import { useRoomSettings } from '../../../../store/roomSettings';
import { layerNames } from '../layerNames';
import { RoomSheet } from '../parts/RoomSheet';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { useTrackFigures } from '../stats/useTrackFigures';
import { MenuChoice } from './MenuChoice';
import type { ToolProps } from './RoomTool';

/** Everybody's microphone and camera, the doctor's own first */
const entriesOf = (peers: readonly Peer[]) =>
  [...peers]
    .sort((a, b) => Number(b.isLocal) - Number(a.isLocal))
    .flatMap(({ name, audioTrack, videoTrack }) =>
      [audioTrack, videoTrack].flatMap((track) =>
        track ? { track, text: `${name}'s ${track.type}` } : [],
      ),
    );

/**
 * Numbers are rounded to two places without trailing zeros: 12.5 becomes "12.50" and then "12.5"
 * again. An object that has a reason shows it, and any other object shows its height and width.
 */
const textOf = (value: NonNullable<TrackFigures[keyof TrackFigures]>) => {
  if (typeof value === 'number') return String(Number(value.toFixed(2)));
  if (typeof value === 'string') return value;
  return 'reason' in value ? value.reason : `Height: ${value.height}, Width: ${value.width}`;
};

/**
 * The layer is taken out of the figures to head the group, so it gets no card of its own.
 * Undefined figures are left out, while a 0 is shown.
 */
const Cards = ({ figures: { layer, ...figures } }: { figures: TrackFigures }) => (
  <>
    {layer ? <Text style={roomTexts.strong}>{layerNames[layer]}</Text> : null}
    <View style={styles.cards}>
      {Object.entries(figures).map(([name, value]) =>
        value === undefined ? null : (
          <View key={name} style={styles.card}>
            <Text style={roomTexts.quiet}>{name}</Text>
            <Text style={roomTexts.strong}>{textOf(value)}</Text>
          </View>
        ),
      )}
    </View>
  </>
);

/** Connection statistics of each microphone and camera in the room */
export const RtcStatsModal = ({ room, peers, onClose }: ToolProps) => {
  const { showStats } = useRoomSettings();
  // Holds the id and not the entry, because the entries are built anew at each render and would
  // not stay the same objects.
  const [chosen, setChosen] = useState<string>();
  const entries = entriesOf(peers);
  // Before anything is chosen, and after the chosen track has gone, the first entry is used.
  // Without any tracks entry is undefined and the menu shows "Choose".
  const entry = entries.find(({ track }) => track.trackId === chosen) ?? entries[0];
  const layers = useTrackFigures(room.media, entry?.track);
  return (
    <RoomSheet visible onClose={onClose} title="Stats for Nerds">
      <ScrollView contentContainerStyle={styles.content}>
        <SwitchRow
          label="Show Stats on Tiles"
          isOn={showStats}
          onSwitch={(isOn) => useRoomSettings.setState({ showStats: isOn })}
          color={roomColors.text}
        />
        <MenuChoice
          placeholder="Choose"
          options={entries}
          chosen={entry ? [entry] : []}
          textOf={({ text }) => text}
          onChoose={({ track }) => setChosen(track.trackId)}
        />
        {layers.map((figures) => (
          <Cards key={figures.layer ?? ''} figures={figures} />
        ))}
      </ScrollView>
    </RoomSheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: {
    backgroundColor: roomColors.raised,
    borderRadius: 8,
    flexBasis: '45%',
    flexGrow: 1,
    gap: 4,
    maxWidth: '49%',
    padding: 12,
  },
});
