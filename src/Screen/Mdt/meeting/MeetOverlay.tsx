/*
 * Shows the meeting held in the store, or nothing, and keeps in local state whether it fills the
 * window or is shrunk to a card. The store decides the room and the kind of content. The content
 * gets a way to shrink itself, and the card's onOpen brings back the full window.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { stageColors } from '../../../meeting/stageColors';
import { useCardGuard } from '../../../meeting/useCardGuard';
import type { MeetInfo } from '../../../store/records';
import { useAppSelector } from '../../../store/store';
import { FloatingCard } from './FloatingCard';
import { meetingParts } from './meetingParts';

/** The meeting that a doctor is in: the whole window, or a small card while he looks something up. */
export const MeetOverlay = () => {
  const info = useAppSelector((state) => state.meetReducer.meetInfo);
  const { visible, roomDetail, is_meeting, isPlain } = info;
  if (!visible || !roomDetail) return null;
  const { MeetingRoom, PlainRoom, CaseMeeting } = meetingParts;
  // Matters only without isPlain, which takes precedence below.
  const withPeople = is_meeting ? MeetingRoom : CaseMeeting;
  // The key holds the kind as well as the id: going from case room 5 to meeting room 5 mounts a
  // new Meeting, which starts at full size again.
  return (
    <Meeting
      key={`${is_meeting} ${roomDetail.id}`}
      room={roomDetail}
      Content={isPlain ? PlainRoom : withPeople}
    />
  );
};

type Room = NonNullable<MeetInfo['roomDetail']>;
type Shape = { isFullScreen: boolean; onShrink: () => void; guard: RoomGuard };
type Props = { room: Room; Content: ComponentType<Shape & { room: Room }> };

const Meeting = ({ room, Content }: Props) => {
  const [isFullScreen, setFullScreen] = useState(true);
  const onShrink = () => setFullScreen(false);
  const shape = { isFullScreen, onShrink, guard: useCardGuard(isFullScreen, onShrink) };
  return (
    <FloatingCard
      label={room.name}
      isFullScreen={isFullScreen}
      onOpen={() => setFullScreen(true)}
      style={styles.card}
    >
      <Content room={room} {...shape} />
    </FloatingCard>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: stageColors.background } });
