import { useContext } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { ConfigsContext, hoursOf, type TimeTableEvent } from './records';

type Props = { events: TimeTableEvent[]; onPress?: (event: TimeTableEvent) => void };

export const EventCards = ({ events, onPress }: Props) => {
  const { startHour, cellWidth, cellHeight } = useContext(ConfigsContext);
  return events.map((event, index) => {
    const { id, courseId, day, startTime, endTime, color } = event;
    const [start, end] = [hoursOf(startTime), hoursOf(endTime)];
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
            height: (end - start) * cellHeight,
            left: cellWidth * (day - 1) + 4,
            opacity: pressed ? 0.7 : 1,
            top: (start - startHour) * cellHeight,
            width: cellWidth - 6,
          },
        ]}
      >
        <Text style={styles.text}>{courseId}</Text>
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
