import type { ImageSourcePropType } from 'react-native';

/** A phone has the app's own pictures with the app. */
export const loadAhead = (_pictures: ImageSourcePropType[]) => {};
