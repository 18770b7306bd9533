import { StyleSheet, useWindowDimensions } from 'react-native';

/** The screens of a phone stay upright when it is held across, so the room itself lies on its side. */
export const useIsSideways = () => {
  const { width, height } = useWindowDimensions();
  return height >= width;
};

/** The room where it needn't lie on its side */
export const wholeWindow = StyleSheet.absoluteFill;

/** A phone turns the finger's way with what lies on its side. */
export const scrollSideways = (_frame: unknown) => () => {};
