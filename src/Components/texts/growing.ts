import type { TextStyle } from 'react-native';

/**
 * Browser style for a field that grows with its text; multi-line fields on phones do that anyway.
 */
export const growing = { fieldSizing: 'content' } as TextStyle;
