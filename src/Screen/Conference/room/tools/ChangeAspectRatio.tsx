/*
 * Lets the viewer's ratio be picked in a dialog; the pick is a draft until the question is
 * confirmed, and only then goes to the room settings.
 */
import { useState } from 'react';
import { SUPPORTED_ASPECT_RATIOS, useRoomSettings } from '../../../../store/roomSettings';
import { Choice } from './Choice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/** Of the stream that viewers see */
export const ChangeAspectRatio = ({ onClose }: ToolProps) => {
  const { hlsAspectRatio } = useRoomSettings();
  const [ratio, setRatio] = useState(hlsAspectRatio);
  // The text names the stored ratio even while another is ticked. Choice compares by identity, so
  // a tick needs the very object from the list.
  return (
    <Question
      title="Change Aspect Ratio"
      text={`Current: ${hlsAspectRatio.id}`}
      onClose={onClose}
      onChange={() => useRoomSettings.setState({ hlsAspectRatio: ratio })}
    >
      <Choice
        options={SUPPORTED_ASPECT_RATIOS}
        chosen={[ratio]}
        textOf={({ id }) => id}
        onChoose={setRatio}
      />
    </Question>
  );
};
