import type { ImageRef } from 'expo-image-manipulator';

/** A phone's image service paints nothing behind a picture. */
export const onWhite = (image: ImageRef) => image;
