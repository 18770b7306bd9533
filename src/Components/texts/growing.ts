import type { TextStyle } from 'react-native';

/** Of a field that grows with its text. On phones those of several lines do so by themselves. */
export const growing = { fieldSizing: 'content' } as TextStyle;
