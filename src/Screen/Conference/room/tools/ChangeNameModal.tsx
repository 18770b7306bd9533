import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { carryOut } from '../carryOut';
import { roomColors } from '../roomColors';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/** What the doctor is called in this room */
export const ChangeNameModal = ({ room, localPeer, onClose }: ToolProps) => {
  const [name, setName] = useState(localPeer.name);
  return (
    <Question
      title="Change Name"
      isIncomplete={!name.trim()}
      onClose={onClose}
      onChange={() => void carryOut(room.requests.describe({ name: name.trim() }))}
    >
      <TextInput
        aria-label="Change Name"
        value={name}
        onChangeText={setName}
        autoCorrect={false}
        style={styles.name}
      />
    </Question>
  );
};

const styles = StyleSheet.create({
  name: {
    borderColor: roomColors.border,
    borderRadius: 8,
    borderWidth: 1,
    color: roomColors.text,
    fontFamily: FontPicker.normal,
    fontSize: 16,
    height: 48,
    paddingHorizontal: 12,
  },
});
