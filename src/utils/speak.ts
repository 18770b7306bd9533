import { AccessibilityInfo } from 'react-native';

// Looked up here: what still fails after a test has ended can't load anything any more.
const screenReader = AccessibilityInfo;

/** Has a screen reader say this, after what it is saying. */
export const speak = (words: string) =>
  screenReader.announceForAccessibilityWithOptions(words, { queue: true });
