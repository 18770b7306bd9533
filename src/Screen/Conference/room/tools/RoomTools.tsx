import { ChangeAspectRatio } from './ChangeAspectRatio';
import { ChangeListStyle } from './ChangeListStyle';
import { ChangeNameModal } from './ChangeNameModal';
import { EndHlsModal, EndRoomModal } from './endTools';
import { PeerSettingsModal } from './PeerSettingsModal';
import type { RoomTool, ToolProps } from './RoomTool';
import { RtcStatsModal } from './RtcStatsModal';
import { ChangeBulkRoleModal, ChangeRoleModal, ChangeTrackStateForRoleModal } from './roleTools';
import { StreamingQualityModal } from './StreamingQualityModal';
import { ChangeAudioOutputModal, ChangeVolumeModal } from './soundTools';

const tools = {
  changeName: ChangeNameModal,
  changeTrackStateRole: ChangeTrackStateForRoleModal,
  bulkRoleChange: ChangeBulkRoleModal,
  switchAudioOutput: ChangeAudioOutputModal,
  hlsPlayerAspectRatio: ChangeAspectRatio,
  rtcStats: RtcStatsModal,
  endRoom: EndRoomModal,
  endHlsStreaming: EndHlsModal,
};

export default function RoomTools({ open, ...props }: ToolProps & { open: RoomTool }) {
  switch (open.tool) {
    case 'peerSettings':
      return <PeerSettingsModal {...props} node={open.node} />;
    case 'streamingQualitySetting':
      return <StreamingQualityModal {...props} track={open.track} />;
    case 'volume':
      return <ChangeVolumeModal {...props} peer={open.peer} />;
    case 'changeRole':
      return <ChangeRoleModal {...props} peer={open.peer} />;
    case 'sorting':
    case 'layout':
      return <ChangeListStyle {...props} {...open} />;
    default: {
      const Tool = tools[open.tool];
      return <Tool {...props} />;
    }
  }
}
