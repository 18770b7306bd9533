/*
 * Edits a draft of the name and, once confirmed, sends it to the room; a failure is told in a
 * message.
 */
import { useState } from 'react';
import { RoomInput } from '../parts/RoomInput';
import { tellIfFailed } from '../tellIfFailed';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/** What the doctor is called in this room */
export const ChangeNameModal = ({ room, localPeer, onClose }: ToolProps) => {
  const [name, setName] = useState(localPeer.name);
  // Spaces alone count as no name, and those around it are cut off: " Lan " is sent as "Lan".
  return (
    <Question
      title="Change Name"
      isIncomplete={!name.trim()}
      onClose={onClose}
      onChange={() => void tellIfFailed(room.requests.describe({ name: name.trim() }))}
    >
      <RoomInput label="Change Name" value={name} onChangeText={setName} />
    </Question>
  );
};
