import { View } from 'react-native';
import type { KeyboardSpaceProps } from './keyboardSpaceProps';

/** A browser makes room for the keyboard by itself. */
export const KeyboardSpace = (props: KeyboardSpaceProps) => <View {...props} />;
