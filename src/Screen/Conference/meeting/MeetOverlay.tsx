import { lazy, Suspense, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { stageColors } from '../../../meeting/stageColors';
import { useAppSelector } from '../../../store/store';
import { FloatingCard } from './FloatingCard';

const MeetingRoom = lazy(() => import('./MeetingRoom'));

/** The meeting that a doctor is in: the whole window, or a small card while he looks something up. */
export const MeetOverlay = () => {
  const { visible, roomDetail, room100ms_id } = useAppSelector(
    (state) => state.meetReducer.meetInfo,
  );
  return visible && roomDetail && room100ms_id ? <Meeting key={room100ms_id} /> : null;
};

const Meeting = () => {
  const [isFullScreen, setFullScreen] = useState(true);
  return (
    <FloatingCard
      isFullScreen={isFullScreen}
      onOpen={() => setFullScreen(true)}
      style={styles.card}
    >
      <Suspense fallback={<LoadingOverlay />}>
        <MeetingRoom isFullScreen={isFullScreen} onShrink={() => setFullScreen(false)} />
      </Suspense>
    </FloatingCard>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: stageColors.background } });
