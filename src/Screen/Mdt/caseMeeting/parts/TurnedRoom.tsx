/*
 * Puts the stage and a vertical strip of people side by side within a TurnedFrame, with the status
 * bar hidden. The silence notice and the title come after the children, so they are drawn over
 * them. There are no controls for leaving here; the children have to bring the button that turns
 * the room back.
 */
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { ElapsedTime } from '../../../../meeting/ElapsedTime';
import { SilenceNotice } from '../../../../meeting/SilenceNotice';
import { Strip } from '../../../../meeting/Strip';
import { stageColors } from '../../../../meeting/stageColors';
import { Colors } from '../../../../utils/colors';
import type { CaseMeeting } from '../useCaseMeeting';
import { TurnedFrame } from './TurnedFrame';

/**
 * The few parts of a meeting that this room reads. Keeping the list short lets a meeting without
 * slides or cases use the same room.
 */
type Shown = 'access' | 'media' | 'nodes' | 'followedId' | 'follow';

/**
 * With slides the title is left out, as it would cover their upper left corner.
 */
type Props = {
  meeting: Pick<CaseMeeting, Shown> & { room: { name: string } };
  /** The slides are shown instead of the followed person. */
  hasSlides?: boolean;
  /**
   * Without a start, or with 0, the title shows the name alone.
   */
  start?: number;
  children: ReactNode;
};

/** The room across the phone: as much of the slides and pictures as fits */
export const TurnedRoom = ({ meeting, hasSlides, start, children }: Props) => (
  <TurnedFrame>
    <StatusBar hidden />
    <View style={styles.room}>
      <View style={styles.stage}>
        {children}
        <SilenceNotice room={meeting.access} />
        {hasSlides ? null : (
          <View pointerEvents="none" style={styles.title}>
            <Text numberOfLines={1} style={styles.name}>
              {meeting.room.name}
            </Text>
            {start ? <ElapsedTime start={start} style={styles.name} /> : null}
          </View>
        )}
      </View>
      <Strip
        isVertical
        nodes={meeting.nodes}
        media={meeting.media}
        followedId={meeting.followedId}
        onFollow={meeting.follow}
      />
    </View>
  </TurnedFrame>
);

/**
 * The title floats over the stage, at most 80% wide, and takes no touches, so what lies under it
 * can still be pressed. The name is cut to one line and can shrink to make room for the time.
 */
const styles = StyleSheet.create({
  room: { backgroundColor: stageColors.background, flex: 1, flexDirection: 'row' },
  stage: { flex: 1 },
  title: {
    backgroundColor: Colors.backdrop,
    borderRadius: 6,
    flexDirection: 'row',
    gap: 12,
    left: 12,
    maxWidth: '80%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    position: 'absolute',
    top: 12,
  },
  name: { ...whiteTexts.strong, flexShrink: 1 },
});
