import { useState } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { KeyboardSpaceProps } from './keyboardSpaceProps';

/** Ends where the phone's keyboard begins. */
export const KeyboardSpace = ({ children, style }: KeyboardSpaceProps) => {
  /** Of its parent, in which alone the package knows its place */
  const [top, setTop] = useState(0);
  const measure = ({ currentTarget, nativeEvent: { layout } }: LayoutChangeEvent) =>
    setTop((currentTarget as HostInstance).getBoundingClientRect().y - layout.y);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={top}
      onLayout={measure}
      style={style}
    >
      {children}
    </KeyboardAvoidingView>
  );
};
