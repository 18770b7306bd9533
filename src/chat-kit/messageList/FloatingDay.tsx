import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { DayLabel } from './DayLabel';

const SHOWN_FOR = 1500;

/** When the topmost message was written; told anew with each that passes. */
type TopDay = StoreApi<{ day?: Date }>;

export const createTopDay = (): TopDay => createStore(() => ({}));

/** Says over the messages which day passes by, and goes when the doctor stops scrolling. */
export const FloatingDay = ({ topDay }: { topDay: TopDay }) => {
  const [day, setDay] = useState<number>();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = topDay.subscribe(({ day: passing }) => {
      clearTimeout(timer);
      timer = setTimeout(() => setDay(undefined), SHOWN_FOR);
      // As a number, so that this is redrawn only when the day changes.
      setDay(passing && new Date(passing).setHours(0, 0, 0, 0));
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [topDay]);

  if (!day) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.place}>
      <DayLabel day={new Date(day)} />
    </View>
  );
};

const styles = StyleSheet.create({ place: { left: 0, position: 'absolute', right: 0, top: 0 } });
