import type { ViewStyle } from 'react-native';

/** Not `fixed`, so that it stays below the strips at the top of the app. */
export const wholeWindow: ViewStyle = {
  bottom: 0,
  left: 'calc(50% - 50vw)' as '50%',
  position: 'absolute',
  top: 0,
  width: '100vw' as '100%',
};

export const wholeWidth = (padding = 0): ViewStyle => ({
  marginHorizontal: 'calc(50% - 50vw)' as '50%',
  paddingHorizontal: `calc(50vw - 50% + ${padding}px)` as '50%',
});
