/*
 * Picks the component for the open tool and hands it what all tools work with. The tool is told
 * apart by the fields it carries: peerID, nodeId, data, buttons or join; with none of these its
 * name is looked up in ofRoom. A peer or node is looked up again at each render, so a tool gets
 * its present state, and Gone closes the tool once nothing is found.
 */
import { useEffect } from 'react';
import { nodesOf } from '../../../../meeting/peerTrackNodes';
import { AlertModal } from './AlertModal';
import { ChangeAspectRatio } from './ChangeAspectRatio';
import { ChangeListStyle } from './ChangeListStyle';
import { ChangeNameModal } from './ChangeNameModal';
import { EndHlsModal, EndRoomModal } from './endTools';
import { PeerSettingsModal } from './PeerSettingsModal';
import type { RoomTool, ToolProps } from './RoomTool';
import { RtcStatsModal } from './RtcStatsModal';
import { ChangeBulkRoleModal, ChangeRoleModal, ChangeTrackStateForRoleModal } from './roleTools';
import { SaveScreenshot } from './SaveScreenshot';
import { StreamingQualityModal } from './StreamingQualityModal';
import {
  AudioShareSetVolumeModal,
  ChangeAudioMixingModeModal,
  ChangeAudioModeModal,
  ChangeAudioOutputModal,
  ChangeVolumeModal,
} from './soundTools';
import { HlsStreamingModal, RecordingModal } from './streamTools';
import { UserIdModal } from './UserIdModal';

/**
 * Components for the tools that carry a peerID; they receive the peer found for it as an extra
 * prop.
 */
const ofPeer = { volume: ChangeVolumeModal, changeRole: ChangeRoleModal };

const ofTile = {
  peerSettings: PeerSettingsModal,
  streamingQualitySetting: StreamingQualityModal,
  snapshot: SaveScreenshot,
};

/**
 * A name added to the last branch of RoomTool needs an entry here, since the lookup at the end of
 * RoomTools is typed by these keys.
 */
const ofRoom = {
  changeName: ChangeNameModal,
  changeTrackStateRole: ChangeTrackStateForRoleModal,
  bulkRoleChange: ChangeBulkRoleModal,
  switchAudioOutput: ChangeAudioOutputModal,
  changeAudioMode: ChangeAudioModeModal,
  audioMixingMode: ChangeAudioMixingModeModal,
  setAudioShareVolume: AudioShareSetVolumeModal,
  hlsPlayerAspectRatio: ChangeAspectRatio,
  rtcStats: RtcStatsModal,
  endRoom: EndRoomModal,
  hlsStreaming: HlsStreamingModal,
  endHlsStreaming: EndHlsModal,
  recording: RecordingModal,
};

/** Closes a tool when the person it is about has left the room. */
const Gone = ({ onClose }: Pick<ToolProps, 'onClose'>) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(onClose, []);
  return null;
};

export default function RoomTools({ open, ...props }: ToolProps & { open: RoomTool }) {
  if ('peerID' in open) {
    const Tool = ofPeer[open.tool];
    const peer = props.peers.find(({ peerID }) => peerID === open.peerID);
    return peer ? <Tool {...props} peer={peer} /> : <Gone {...props} />;
  }
  if ('nodeId' in open) {
    const Tool = ofTile[open.tool];
    // One person can have several tiles, so the nodes of all peers are searched and not the peers
    // themselves.
    const node = props.peers.flatMap(nodesOf).find(({ id }) => id === open.nodeId);
    return node ? <Tool {...props} node={node} /> : <Gone {...props} />;
  }
  // These three bring their own content, so the fields of open are passed on as props beside the
  // common ones.
  if ('data' in open) return <ChangeListStyle {...props} {...open} />;
  if ('buttons' in open) return <AlertModal {...props} {...open} />;
  if ('join' in open) return <UserIdModal {...props} {...open} />;
  const Tool = ofRoom[open.tool];
  return <Tool {...props} />;
}
