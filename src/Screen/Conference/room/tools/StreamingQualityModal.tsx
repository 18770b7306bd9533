import { useState } from 'react';
import type { PictureSize } from '../../../../platform/videoRooms/protocol';
import type { Track } from '../../../../platform/videoRooms/records';
import { Choice } from './Choice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

const sizes = { low: 'small', medium: 'medium', high: 'full' } as const satisfies Record<
  string,
  PictureSize
>;
const layers = ['low', 'medium', 'high'] as const;

/** How large somebody's picture is sent here */
export const StreamingQualityModal = ({ room, track, onClose }: ToolProps & { track: Track }) => {
  const size = room.media.shown.getState()[track.trackId];
  const current = layers.find((layer) => sizes[layer] === size);
  const [layer, setLayer] = useState(current);
  return (
    <Question
      title="Change Streaming Quality"
      text={`Current Layer: ${current ?? '-'}`}
      isIncomplete={!layer || layer === current}
      onClose={onClose}
      onChange={() => layer && room.media.choose(track.trackId, sizes[layer])}
    >
      <Choice
        isMenu
        label="Layer"
        options={layers}
        chosen={layer ? [layer] : []}
        onChoose={setLayer}
      />
    </Question>
  );
};
