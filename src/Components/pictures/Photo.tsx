import { Image, type ImageProps } from 'expo-image';

export type PhotoProps = Omit<ImageProps, 'alt' | 'accessibilityLabel' | 'aria-label'> & {
  /** What it shows; empty where it only decorates, or the words around it say so. */
  alt: string;
};

/** A picture from elsewhere, kept on the phone once it was shown. */
export const Photo = ({ alt, ...image }: PhotoProps) => (
  <Image {...image} accessible={!!alt} accessibilityLabel={alt} />
);

/** Tells whether the picture is there to be shown at once. */
export const fetchPhoto = (uri: string) => Image.prefetch(uri);
