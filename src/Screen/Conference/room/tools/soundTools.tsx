import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ProgressControl } from '../../../../chat-kit/attachments/ProgressControl';
import { FontPicker } from '../../../../Image/FontPicker';
import type { Peer } from '../../../../platform/videoRooms/records';
import { roomColors } from '../roomColors';
import { Choice } from './Choice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

const LOUDEST = 10;

/** How loud the doctor hears somebody */
export const ChangeVolumeModal = ({ room, peer, onClose }: ToolProps & { peer: Peer }) => {
  const [volume, setVolume] = useState(0);
  const [width, setWidth] = useState(0);
  return (
    <Question
      title="Set Volume"
      onClose={onClose}
      onChange={() => room.setVolume(peer, volume / LOUDEST)}
    >
      <Text style={styles.text}>Volume: {volume}</Text>
      <View onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}>
        <ProgressControl
          width={width}
          label="Volume"
          progress={volume / LOUDEST}
          onSeek={(place) => setVolume(Math.round(place * LOUDEST))}
        />
      </View>
    </Question>
  );
};

const outputs = ['SPEAKER_PHONE', 'EARPIECE'] as const;

/** Where the phone lets the doctor hear the room */
export const ChangeAudioOutputModal = ({ room, onClose }: ToolProps) => {
  const [output, setOutput] = useState<(typeof outputs)[number]>('SPEAKER_PHONE');
  return (
    <Question
      title="Switch Audio Output"
      onClose={onClose}
      onChange={() => room.setSpeaker(output === 'SPEAKER_PHONE')}
    >
      <Choice options={outputs} chosen={[output]} onChoose={setOutput} />
    </Question>
  );
};

const styles = StyleSheet.create({
  text: { color: roomColors.text, fontFamily: FontPicker.normal, fontSize: 15 },
});
