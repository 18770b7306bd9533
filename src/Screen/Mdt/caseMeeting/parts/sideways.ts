import { useWindowDimensions } from 'react-native';

/** Where the screen stays in portrait, the room itself is rotated by 90° for landscape. */
export const useIsSideways = () => {
  const { width, height } = useWindowDimensions();
  return height >= width;
};

/** Not needed on phones, where touches are rotated together with the view. */
export const scrollSideways = (_frame: unknown) => () => {};
