import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say this, after what it is saying. */
export const speak = (words: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
