/*
 * Captures a tile's video once on opening, shows the picture in a zoomable frame and saves it when
 * confirmed. Until the picture arrives a spinner of the same height holds its place and the dialog
 * counts as incomplete. A capture that fails or gives nothing closes the dialog, whereas a failed
 * save leaves it open with the picture, so saving can be tried again.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet } from 'react-native';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import { tell } from '../../../../utils/tell';
import { useOneAtATime } from '../../../../utils/useOneAtATime';
import { RoomDialog } from '../parts/RoomDialog';
import { roomColors } from '../roomColors';
import type { ToolProps } from './RoomTool';
import { saveSnapshot } from './saveSnapshot';
import { ZoomableView } from './ZoomableView';

/** "BS. Lan Anh" becomes "bs.-lan-anh-snapshot-1700000000000.png". */
const nameOf = (person: string) =>
  `${person.replaceAll(' ', '-').toLowerCase()}-snapshot-${Date.now()}.png`;

/** A snapshot of somebody's video, taken when this opens */
export const SaveScreenshot = ({
  room: { media },
  node: { peer, track },
  onClose,
}: ToolProps & { node: PeerTrackNode }) => {
  const [picture, setPicture] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    // onClose is also passed as the handler for a rejection, so an error ends the same way as an
    // empty result.
    media
      .capture(track?.trackId ?? '')
      .then((taken) => (taken ? setPicture(taken) : onClose()), onClose);
  }, []);

  const save = useOneAtATime(async () => {
    // A missing picture and a failed save both give a falsy value, so success is told only after
    // saveSnapshot has reported it.
    const isSaved = picture && (await saveSnapshot(picture, nameOf(peer.name)).catch(() => false));
    if (!isSaved) return;
    tell('Snapshot has been saved successfully');
    onClose();
  });

  return (
    <RoomDialog
      visible
      title={`${peer.name}'s Snapshot`}
      closeLabel="Cancel"
      confirmLabel="Save to Disk"
      isIncomplete={!picture}
      onClose={onClose}
      onConfirm={() => void save()}
    >
      {picture ? (
        <ZoomableView>
          <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
        </ZoomableView>
      ) : (
        <ActivityIndicator color={roomColors.text} style={styles.picture} />
      )}
    </RoomDialog>
  );
};

const styles = StyleSheet.create({ picture: { height: 360, width: '100%' } });
