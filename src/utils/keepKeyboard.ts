import type { ViewProps } from 'react-native';

/** For what stands around a button beside a text box: the box keeps the keyboard, as always on phones. */
export const keepKeyboard: ViewProps = {};
