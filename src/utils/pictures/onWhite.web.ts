import type { ImageRef } from 'expo-image-manipulator';

/** A JPEG shows as black what was see-through: of a chart with black letters nothing could be read. */
export const onWhite = (image: ImageRef) => {
  const { canvas } = image as ImageRef & { canvas: HTMLCanvasElement };
  const paper = canvas.getContext('2d');
  if (paper) {
    paper.globalCompositeOperation = 'destination-over';
    paper.fillStyle = 'white';
    paper.fillRect(0, 0, canvas.width, canvas.height);
  }
  return image;
};
