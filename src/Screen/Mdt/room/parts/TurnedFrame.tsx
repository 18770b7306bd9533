import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Lays its content on the side, so that it fills an upright phone that is held across. */
export const TurnedFrame = ({ children }: { children: ReactNode }) => {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const shift = (height - width) / 2;
  return (
    <View style={styles.frame} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <View style={[styles.content, { height: width, left: -shift, top: shift, width: height }]}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  content: { position: 'absolute', transform: [{ rotate: '90deg' }] },
});
