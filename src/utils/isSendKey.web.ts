import type { TextInputKeyPressEvent } from 'react-native';

/** Enter does, where there is a keyboard; together with Shift it breaks the line. */
export const isSendKey = ({ nativeEvent }: TextInputKeyPressEvent) => {
  const { key, shiftKey, isComposing, keyCode } = nativeEvent as unknown as KeyboardEvent;
  // Enter also ends a word that an input method is putting together.
  if (key !== 'Enter' || shiftKey || isComposing || keyCode === 229) return false;
  return !matchMedia('(pointer: coarse)').matches;
};
