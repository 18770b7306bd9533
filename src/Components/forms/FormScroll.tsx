/*
 * Scrolls a form around the keyboard, and lets what is inside ask through `FormPlace` to be
 * scrolled to. The function passed down there needs the scroll view's ref and its last measured
 * height, both kept in refs because no drawing depends on them.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import type { FormScrollProps } from './formScrollProps';
import { FormPlace, type Place } from './useBringIntoSight';

/** The field that is being typed in, and a bit of what follows, stay above the keyboard. */
const ROOM_BELOW = 24;

export const FormScroll = ({ children, contentStyle, ...rest }: FormScrollProps) => {
  const form = useRef<KeyboardAwareScrollViewRef>(null);
  const height = useRef(0);
  // Puts the lower edge of a place `ROOM_BELOW` above the lower edge of the view. With a top of
  // 700, a length of 56 and a view 600 high, it scrolls to 700 + 56 + 24 - 600 = 180; a place near
  // the top gives a negative number, which becomes 0.
  const bringIntoSight = (place: Place) => {
    const content = form.current?.getInnerViewRef();
    if (!content) return;
    place?.measureLayout(content, (_left, top, _width, length) =>
      form.current?.scrollTo({ y: Math.max(0, top + length + ROOM_BELOW - height.current) }),
    );
  };
  return (
    <KeyboardAwareScrollView
      ref={form}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      bottomOffset={ROOM_BELOW}
      {...rest}
      keyboardShouldPersistTaps="handled"
      style={styles.form}
      contentContainerStyle={contentStyle}
    >
      <FormPlace value={bringIntoSight}>{children}</FormPlace>
    </KeyboardAwareScrollView>
  );
};

const styles = StyleSheet.create({ form: { flex: 1 } });
