import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { DayLabel } from './DayLabel';

const SHOWN_FOR = 1500;

/** The day of the topmost message; each time it passes another one it is another record. */
export type TopDay = StoreApi<{ day?: Date }>;

export const createTopDay = (): TopDay => createStore(() => ({}));

/** Says over the messages which day passes by, and goes when the doctor stops scrolling. */
export const FloatingDay = ({ topDay }: { topDay: TopDay }) => {
  const top = useStore(topDay);
  const [hidden, hide] = useState(top);
  useEffect(() => {
    const timer = setTimeout(() => hide(top), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [top]);
  if (!top.day || hidden === top) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.place}>
      <DayLabel day={top.day} />
    </View>
  );
};

const styles = StyleSheet.create({ place: { left: 0, position: 'absolute', right: 0, top: 0 } });
