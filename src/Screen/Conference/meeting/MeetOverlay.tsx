/*
 * Draws the running meeting from `meetInfo` in the store, and nothing while that holds no visible
 * room. `Meeting` owns the size: it hands `isFullScreen` and `onShrink` down to the room, while
 * `FloatingCard` gets `onOpen` as the way back. `is_meeting` decides which of the two rooms is
 * loaded and drawn.
 */
import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { holdBackButton } from '../../../meeting/holdBackButton';
import { stageColors } from '../../../meeting/stageColors';
import type { MeetInfo } from '../../../store/records';
import { useAppSelector } from '../../../store/store';
import { FloatingCard } from './FloatingCard';

/**
 * Made outside the components, because a `lazy` created during a render would be a new type each
 * time and start the room over.
 */
const MeetingRoom = lazy(() => import('./MeetingRoom'));
const TwilioMdt = lazy(() => import('../../Mdt/shared/TwilioMdt'));

/** The meeting that a doctor is in: the whole window, or a small card while he looks something up. */
export const MeetOverlay = () => {
  const { visible, roomDetail, is_meeting } = useAppSelector((state) => state.meetReducer.meetInfo);
  if (!visible || !roomDetail) return null;
  // Going from `true 7` to `false 7` or `true 8` changes the key, so the old room is removed and
  // the next one begins in full screen with fresh state.
  return (
    <Meeting key={`${is_meeting} ${roomDetail.id}`} room={roomDetail} hasCases={!is_meeting} />
  );
};

type Props = { room: NonNullable<MeetInfo['roomDetail']>; hasCases: boolean };

const Meeting = ({ room, hasCases }: Props) => {
  const [isFullScreen, setFullScreen] = useState(true);
  const shape = { isFullScreen, onShrink: () => setFullScreen(false) };
  // What lies below isn't to be left unseen.
  useEffect(() => (isFullScreen ? holdBackButton() : undefined), [isFullScreen]);
  return (
    <FloatingCard
      isFullScreen={isFullScreen}
      onOpen={() => setFullScreen(true)}
      style={styles.card}
    >
      <Suspense fallback={<LoadingOverlay />}>
        {hasCases ? <TwilioMdt room={room} {...shape} /> : <MeetingRoom {...shape} />}
      </Suspense>
    </FloatingCard>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: stageColors.background } });
