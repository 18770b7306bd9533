import type { ImageSourcePropType } from 'react-native';

/** Held, so that the browser keeps them for a time without a network. */
const loaded: HTMLImageElement[] = [];

export const loadAhead = (pictures: ImageSourcePropType[]) => {
  for (const picture of pictures) {
    const image = new window.Image();
    image.src = (picture as { uri: string }).uri;
    loaded.push(image);
  }
};
