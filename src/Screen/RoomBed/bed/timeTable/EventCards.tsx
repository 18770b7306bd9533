import { useContext, useMemo } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { ConfigsContext, hoursOf, lanesOf, type TimeTableEvent } from './records';

type Props = {
  events: TimeTableEvent[];
  onPress?: (event: TimeTableEvent) => void;
  /** How far the table has been scrolled */
  scrolled: Animated.Value;
};

/** Room for a name of some lines */
const NAME_HEIGHT = 64;

/** Moves a name down its card as far as the card's top is out of sight. */
const inSight = (scrolled: Animated.Value, top: number, height: number) => {
  const way = Math.max(height - NAME_HEIGHT, 1);
  const range = { inputRange: [top, top + way], outputRange: [0, way] };
  return { transform: [{ translateY: scrolled.interpolate({ ...range, extrapolate: 'clamp' }) }] };
};

export const EventCards = ({ events, onPress, scrolled }: Props) => {
  const { startHour, cellWidth, cellHeight } = useContext(ConfigsContext);
  const places = useMemo(() => lanesOf(events), [events]);
  return events.map((event, index) => {
    const { id, courseId, day, startTime, endTime, color } = event;
    const top = (hoursOf(startTime) - startHour) * cellHeight;
    const { lane = 0, lanes = 1 } = places.get(event) ?? {};
    const width = (cellWidth - 6) / lanes;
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
            width: width - (lanes > 1 ? 1 : 0),
          },
        ]}
      >
        <Animated.Text style={[styles.text, inSight(scrolled, top, height)]}>
          {courseId}
        </Animated.Text>
      </Pressable>
    );
  });
};

const styles = StyleSheet.create({
  card: {
    borderRadius: 4,
    overflow: 'hidden',
    paddingHorizontal: 2,
    paddingVertical: 8,
    position: 'absolute',
    zIndex: 2,
  },
  text: {
    color: Colors.white,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: 10,
    textAlign: 'center',
  },
});
