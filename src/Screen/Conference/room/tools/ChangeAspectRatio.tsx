import { useState } from 'react';
import { SUPPORTED_ASPECT_RATIOS, useRoomSettings } from '../roomSettings';
import { Choice } from './Choice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/** Of the stream that viewers see */
export const ChangeAspectRatio = ({ onClose }: ToolProps) => {
  const { hlsAspectRatio } = useRoomSettings();
  const [id, setId] = useState(hlsAspectRatio.id);
  const change = () => {
    const chosen = SUPPORTED_ASPECT_RATIOS.find((ratio) => ratio.id === id);
    if (chosen) useRoomSettings.setState({ hlsAspectRatio: chosen });
  };
  return (
    <Question
      title="Change Aspect Ratio"
      text={`Current: ${hlsAspectRatio.id}`}
      onClose={onClose}
      onChange={change}
    >
      <Choice
        options={SUPPORTED_ASPECT_RATIOS.map((ratio) => ratio.id)}
        chosen={[id]}
        onChoose={setId}
      />
    </Question>
  );
};
