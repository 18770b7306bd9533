import type { RoomTool, ToolProps } from './RoomTool';
import { RtcStatsModal } from './RtcStatsModal';

export default function RoomTools({ open, ...props }: ToolProps & { open: RoomTool }) {
  switch (open.tool) {
    case 'rtcStats':
      return <RtcStatsModal {...props} />;
    default:
      return null;
  }
}
