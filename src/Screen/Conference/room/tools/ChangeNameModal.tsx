import { useState } from 'react';
import { carryOut } from '../carryOut';
import { RoomInput } from '../parts/RoomInput';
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
      <RoomInput label="Change Name" value={name} onChangeText={setName} />
    </Question>
  );
};
