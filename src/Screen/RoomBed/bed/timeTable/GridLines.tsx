/*
 * Draws the faint hour and day lines of the timetable from the sizes in ConfigsContext, as
 * absolutely placed views that take no room in the layout.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfigsContext, ThemeContext, withAlpha } from './records';

const THICKNESS = 1.5;

/**
 * Starts at 0 and stops one step short of the full length: 3 lines at a distance of 30 lie at 0,
 * 30 and 60.
 */
const placesOf = (count: number, distance: number) =>
  Array.from({ length: count }, (_, index) => index * distance);

/** Behind the cards */
export const GridLines = () => {
  const { numOfHours, numOfDays, cellWidth, cellHeight } = useContext(ConfigsContext);
  const backgroundColor = withAlpha(useContext(ThemeContext).text, 0.05);
  return (
    <>
      {placesOf(numOfHours, cellHeight).map((top) => (
        <View key={`hour ${top}`} style={[styles.hour, { backgroundColor, top }]} />
      ))}
      {placesOf(numOfDays, cellWidth).map((left) => (
        <View key={`day ${left}`} style={[styles.day, { backgroundColor, left }]} />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  hour: { height: THICKNESS, left: 0, position: 'absolute', right: 0 },
  day: { bottom: 0, position: 'absolute', top: 0, width: THICKNESS },
});
