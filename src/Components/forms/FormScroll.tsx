import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import type { FormScrollProps } from './formScrollProps';

/** The field that is being typed in, and a bit of what follows, stay above the keyboard. */
const ROOM_BELOW = 24;

export const FormScroll = ({ children, contentStyle, ...rest }: FormScrollProps) => (
  <KeyboardAwareScrollView
    bottomOffset={ROOM_BELOW}
    {...rest}
    keyboardShouldPersistTaps="handled"
    style={styles.form}
    contentContainerStyle={contentStyle}
  >
    {children}
  </KeyboardAwareScrollView>
);

const styles = StyleSheet.create({ form: { flex: 1 } });
