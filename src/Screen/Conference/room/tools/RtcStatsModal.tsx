import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import { FontPicker } from '../../../../Image/FontPicker';
import type { Peer, Track } from '../../../../platform/videoRooms/records';
import type { TrackFigures } from '../../../../platform/videoRooms/trackFigures';
import { RoomSheet } from '../parts/RoomSheet';
import { roomColors } from '../roomColors';
import { useRoomSettings } from '../roomSettings';
import { useTrackFigures } from '../stats/useTrackFigures';
import { Choice } from './Choice';
import type { ToolProps } from './RoomTool';

/** Everybody's microphone and camera, the doctor's own first. Namesakes are numbered. */
const entriesOf = (peers: readonly Peer[]) => {
  const entries = new Map<string, Track>();
  const add = (name: string, track?: Track) => {
    if (!track) return;
    let entry = name;
    for (let count = 2; entries.has(entry); count += 1) entry = `${name} (${count})`;
    entries.set(entry, track);
  };
  for (const peer of peers.toSorted((a, b) => Number(b.isLocal) - Number(a.isLocal))) {
    add(`${peer.name}'s audio`, peer.audioTrack);
    add(`${peer.name}'s video`, peer.videoTrack);
  }
  return entries;
};

const textOf = (value: NonNullable<TrackFigures[keyof TrackFigures]>) => {
  if (typeof value === 'number') return String(Number(value.toFixed(2)));
  if (typeof value === 'string') return value;
  return 'reason' in value ? value.reason : `Height: ${value.height}, Width: ${value.width}`;
};

const Cards = ({ figures: { layer, ...figures } }: { figures: TrackFigures }) => (
  <>
    {layer ? <Text style={styles.layer}>{layer}</Text> : null}
    <View style={styles.cards}>
      {Object.entries(figures).map(([name, value]) =>
        value === undefined ? null : (
          <View key={name} style={styles.card}>
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.value}>{textOf(value)}</Text>
          </View>
        ),
      )}
    </View>
  </>
);

/** How each picture and sound in the room travels */
export const RtcStatsModal = ({ room, peers, onClose }: ToolProps) => {
  const { showStats } = useRoomSettings();
  const [chosen, setChosen] = useState<string>();
  const entries = entriesOf(peers);
  const names = [...entries.keys()];
  const name = chosen && entries.has(chosen) ? chosen : names[0];
  const layers = useTrackFigures(room.media, entries.get(name ?? ''));
  return (
    <RoomSheet visible onClose={onClose} title="Stats for Nerds">
      <ScrollView contentContainerStyle={styles.content}>
        <SwitchRow
          label="Show Stats on Tiles"
          isOn={showStats}
          onSwitch={(isOn) => useRoomSettings.setState({ showStats: isOn })}
          color={roomColors.text}
        />
        <Choice
          isMenu
          placeholder="Choose"
          options={names}
          chosen={name ? [name] : []}
          onChoose={setChosen}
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
  layer: { color: roomColors.text, fontFamily: FontPicker.bold, fontSize: 15 },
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
  name: { color: roomColors.paleText, fontFamily: FontPicker.normal, fontSize: 13 },
  value: { color: roomColors.text, fontFamily: FontPicker.bold, fontSize: 15 },
});
