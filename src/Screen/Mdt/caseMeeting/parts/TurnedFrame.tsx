/*
 * Measures the space it gets and, in a window that counts as sideways, lays the content in a box
 * with width and height swapped, turned by 90 degrees. Otherwise the content just fills the space
 * upright. While mounted it also asks the phone to lay its screen across.
 */
import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { phoneSystem } from '../../../../platform/phone/phoneSystem';
import { scrollSideways, useIsSideways } from './sideways';

/** Lays its content on the side, so that it fills an upright phone that is held across. */
export const TurnedFrame = ({ children }: { children: ReactNode }) => {
  // Zero until the first onLayout, so the turned box has no size on the first render.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const isSideways = useIsSideways();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const frame = useRef<ComponentRef<typeof View>>(null);
  // Returns what layAcross gives back, so that unmounting undoes it; on Android this locks
  // portrait again.
  useEffect(() => phoneSystem.layAcross(), []);
  useEffect(() => (isSideways ? scrollSideways(frame.current) : undefined), [isSideways]);

  // A view turns about its centre, so the box is moved to share its centre with the frame. For 390
  // by 844 the shift is 227: a box 844 wide and 390 high at left -227, top 227 has its centre at
  // 195, 422, and once turned covers the frame exactly.
  const shift = (height - width) / 2;
  // The turn is clockwise, so the left side of the content ends at the top of the phone and needs
  // the top inset; its right side needs the bottom one.
  const turned = [
    styles.turned,
    { height: width, left: -shift, top: shift, width: height },
    { paddingLeft: top, paddingRight: bottom },
  ];
  const upright = [styles.upright, { paddingLeft: left, paddingRight: right }];
  return (
    <View
      ref={frame}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={isSideways ? styles.frame : StyleSheet.absoluteFill}
    >
      <View style={isSideways ? turned : upright}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  turned: { position: 'absolute', transform: [{ rotate: '90deg' }] },
  upright: { flex: 1 },
});
