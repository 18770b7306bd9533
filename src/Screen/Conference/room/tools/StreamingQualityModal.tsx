/*
 * Lets another layer of a tile's video be picked and passes it to media.choose on confirming. The
 * dialog stays incomplete while the size is unset or still the one it opened with.
 */
import { useState } from 'react';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import { layerNames, layerText } from '../layerNames';
import { useTrackFigures } from '../stats/useTrackFigures';
import { MenuChoice } from './MenuChoice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

const sizes = ['small', 'medium', 'full'] as const;

/** How large somebody's picture is sent here */
export const StreamingQualityModal = ({
  room: { media },
  node: { track },
  onClose,
}: ToolProps & { node: PeerTrackNode }) => {
  const trackId = track?.trackId ?? '';
  // Read once on opening, so a layer that changes meanwhile does not move the starting point that
  // the choice is compared with.
  const [current] = useState(() => media.shown.getState()[trackId]);
  const [size, setSize] = useState(current);
  const [figures] = useTrackFigures(media, track);
  // Ties the measured resolution to the size it was opened with, from which layerText can word the
  // other sizes.
  const received = { size: current, resolution: figures?.resolution };
  return (
    <Question
      title="Change Streaming Quality"
      text={`Current Layer: ${current ? layerNames[current] : '-'}`}
      isIncomplete={!size || size === current}
      onClose={onClose}
      onChange={() => size && media.choose(trackId, size)}
    >
      <MenuChoice
        label="Layer"
        options={sizes}
        chosen={size ? [size] : []}
        textOf={(option) => layerText(option, received)}
        onChoose={setSize}
      />
    </Question>
  );
};
