import { useContext, useMemo } from 'react';
import { Animated, Pressable, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { ConfigsContext, hoursOf, lanesOf, type TimeTableEvent } from './records';

type Props = {
  events: TimeTableEvent[];
  onPress?: (event: TimeTableEvent) => void;
  /** How far the table has been scrolled */
  scrolled: Animated.Value;
};

/** The space that a horizontal name takes, and the one for a vertical name on a narrow card */
const NAME_HEIGHT = 64;
const NAME_LENGTH = 104;
const LINE = 14;

const PADDING = 8;
const SIDE = 2;

/** How wide a letter is, measured in its own height */
const LETTER = 0.68;

/** If the letters had to be smaller, the name is written vertically instead. */
const SMALLEST = 9;

/** The largest font size at which no word is broken */
const sizeFor = (name: string, width: number) => {
  const longest = Math.max(...name.split(' ').map((word) => word.length));
  return Math.min(textStyles.badge.fontSize, width / (longest * LETTER));
};

/** Moves a name down its card as far as the card's top is out of sight. */
const inSight = (scrolled: Animated.Value, top: number, height: number, room: number) => {
  const way = Math.max(height - room, 1);
  const range = { inputRange: [top, top + way], outputRange: [0, way] };
  return { transform: [{ translateY: scrolled.interpolate({ ...range, extrapolate: 'clamp' }) }] };
};

/** The place of a vertical name. The line is rotated around its own centre. */
const turned = (width: number, height: number) => {
  const length = Math.max(height - 2 * PADDING, 0);
  return {
    left: (width - length) / 2 - SIDE,
    // Browsers would keep the line as short as the card is wide.
    maxWidth: length,
    top: (length - LINE) / 2,
    width: length,
  };
};

export const EventCards = ({ events, onPress, scrolled }: Props) => {
  const { startHour, cellWidth, cellHeight } = useContext(ConfigsContext);
  const places = useMemo(() => lanesOf(events), [events]);
  return events.map((event, index) => {
    const { id, courseId, day, startTime, endTime, color } = event;
    const top = (hoursOf(startTime) - startHour) * cellHeight;
    const { lane = 0, lanes = 1 } = places.get(event) ?? {};
    const width = (cellWidth - 6) / lanes;
    const fontSize = sizeFor(courseId, width - 2 * SIDE);
    const isNarrow = lanes > 1 || fontSize < SMALLEST;
    const height = (hoursOf(endTime) - hoursOf(startTime)) * cellHeight;
    return (
      <Pressable
        // biome-ignore lint/suspicious/noArrayIndexKey: a record may have several cards in a day
        key={`${id} ${day} ${index}`}
        role="button"
        aria-label={`${courseId} ${startTime} - ${endTime}`}
        disabled={!onPress}
        onPress={() => onPress?.(event)}
        style={({ pressed }) => [
          styles.card,
          {
            backgroundColor: color,
            height,
            left: cellWidth * (day - 1) + 4 + lane * width,
            opacity: pressed ? 0.7 : 1,
            top,
            width: isNarrow ? width - 1 : width,
          },
        ]}
      >
        {isNarrow ? (
          <Animated.View style={inSight(scrolled, top, height, NAME_LENGTH)}>
            <Text
              numberOfLines={1}
              style={[
                textStyles.badge,
                styles.down,
                turned(width - 1, Math.min(height, NAME_LENGTH)),
              ]}
            >
              {courseId}
            </Text>
          </Animated.View>
        ) : (
          <Animated.Text
            allowFontScaling={false}
            style={[textStyles.badge, { fontSize }, inSight(scrolled, top, height, NAME_HEIGHT)]}
          >
            {courseId}
          </Animated.Text>
        )}
      </Pressable>
    );
  });
};

const styles = StyleSheet.create({
  card: {
    borderRadius: 4,
    overflow: 'hidden',
    paddingHorizontal: SIDE,
    paddingVertical: PADDING,
    position: 'absolute',
    zIndex: 2,
  },
  down: {
    lineHeight: LINE,
    position: 'absolute',
    textAlign: 'left',
    transform: [{ rotate: '90deg' }],
  },
});
