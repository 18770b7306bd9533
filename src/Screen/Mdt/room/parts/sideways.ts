import { StyleSheet, useWindowDimensions } from 'react-native';

/** Where the screen stays in portrait, the room itself is rotated by 90° for landscape. */
export const useIsSideways = () => {
  const { width, height } = useWindowDimensions();
  return height >= width;
};

/** The style of a room that needn't be rotated */
export const wholeWindow = StyleSheet.absoluteFill;

/** Not needed on phones, where touches are rotated together with the view. */
export const scrollSideways = (_frame: unknown) => () => {};
