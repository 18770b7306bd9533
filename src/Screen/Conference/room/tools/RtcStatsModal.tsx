import type { ToolProps } from './RoomTool';

export const RtcStatsModal = (_props: ToolProps) => null;
