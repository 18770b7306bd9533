import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { lazyPart } from '../../../Components/frame/lazyPart';
import { stageColors } from '../../../meeting/stageColors';
import { useCardGuard } from '../../../meeting/useCardGuard';
import type { MeetInfo } from '../../../store/records';
import { useAppSelector } from '../../../store/store';
import { FailedMeeting } from './FailedMeeting';
import { FloatingCard } from './FloatingCard';

const waiting = <LoadingOverlay />;
const MeetingRoom = lazyPart(() => import('./MeetingRoom'), FailedMeeting, waiting);
const TwilioMdt = lazyPart(() => import('../room/TwilioMdt'), FailedMeeting, waiting);

/** The meeting that a doctor is in: the whole window, or a small card while he looks something up. */
export const MeetOverlay = () => {
  const { visible, roomDetail, is_meeting } = useAppSelector((state) => state.meetReducer.meetInfo);
  if (!visible || !roomDetail) return null;
  return (
    <Meeting key={`${is_meeting} ${roomDetail.id}`} room={roomDetail} hasCases={!is_meeting} />
  );
};

type Props = { room: NonNullable<MeetInfo['roomDetail']>; hasCases: boolean };

const Meeting = ({ room, hasCases }: Props) => {
  const [isFullScreen, setFullScreen] = useState(true);
  const onShrink = () => setFullScreen(false);
  const shape = { isFullScreen, onShrink, guard: useCardGuard(isFullScreen, onShrink) };
  return (
    <FloatingCard
      isFullScreen={isFullScreen}
      onOpen={() => setFullScreen(true)}
      style={styles.card}
    >
      {hasCases ? <TwilioMdt room={room} {...shape} /> : <MeetingRoom {...shape} />}
    </FloatingCard>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: stageColors.background } });
