import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { KeyboardSpaceProps } from './keyboardSpaceProps';

/** Ends where the phone's keyboard begins. */
export const KeyboardSpace = ({ children, style }: KeyboardSpaceProps) => (
  <KeyboardAvoidingView behavior="padding" style={style}>
    {children}
  </KeyboardAvoidingView>
);
