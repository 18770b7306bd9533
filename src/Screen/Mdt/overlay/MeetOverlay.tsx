/*
 * Renders the store's current meeting, or nothing, and takes its size from the store as well.
 * Shrinking and reopening dispatch isShrunk, so EnterButton, which clears the same flag, enlarges
 * the meeting that is already mounted. isPlain and is_meeting choose the content, which receives
 * the room, its size, a way to shrink and a guard.
 */
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { stageColors } from '../../../meeting/stageColors';
import { useCardGuard } from '../../../meeting/useCardGuard';
import { updateDataMeet } from '../../../store/actions';
import type { MeetInfo } from '../../../store/records';
import { store, useAppSelector } from '../../../store/store';
import { FloatingCard } from './FloatingCard';
import { meetingParts } from './meetingParts';

/** The meeting that a doctor is in: the whole window, or a small card while he looks something up. */
export const MeetOverlay = () => {
  const info = useAppSelector((state) => state.meetReducer.meetInfo);
  // An unset isShrunk counts as full screen.
  const { visible, roomDetail, is_meeting, isPlain, isShrunk } = info;
  if (!visible || !roomDetail) return null;
  const { MeetingRoom, PlainRoom, CaseMeeting } = meetingParts;
  const withPeople = is_meeting ? MeetingRoom : CaseMeeting;
  // The key joins kind and id because the two kinds of room are numbered apart: case room 7 and
  // meeting room 7 must not share one mounted Meeting and its state.
  return (
    <Meeting
      key={`${is_meeting} ${roomDetail.id}`}
      room={roomDetail}
      isFullScreen={!isShrunk}
      Content={isPlain ? PlainRoom : withPeople}
    />
  );
};

type Room = NonNullable<MeetInfo['roomDetail']>;
type Shape = { isFullScreen: boolean; onShrink: () => void; guard: RoomGuard };
type Props = {
  room: Room;
  isFullScreen: boolean;
  Content: ComponentType<Shape & { room: Room }>;
};

const shrink = (isShrunk: boolean) => store.dispatch(updateDataMeet({ isShrunk }));
/**
 * Defined outside the component, so it is the same function on each render and a hook that takes
 * it sees no change.
 */
const onShrink = () => shrink(true);

const Meeting = ({ room, isFullScreen, Content }: Props) => {
  const shape = { isFullScreen, onShrink, guard: useCardGuard(isFullScreen, onShrink) };
  return (
    <FloatingCard
      label={room.name}
      isFullScreen={isFullScreen}
      onOpen={() => shrink(false)}
      style={styles.card}
    >
      <Content room={room} {...shape} />
    </FloatingCard>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: stageColors.background } });
