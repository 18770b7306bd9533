import { PixelRatio } from 'react-native';
import { chatHost } from '../../platform/chat/chatHost';

type Wish = { url: string; height?: number; width?: number; resize?: string };

/** Asks the chat service for one of its pictures in the size, in points, that it is drawn in. */
export const getResizedImageUrl = ({ url, height, width, resize = 'clip' }: Wish) => {
  if (!url.startsWith(`${chatHost.address()}/`)) return url;
  const address = new URL(url);
  const { searchParams } = address;
  const isResizable = searchParams.get('oh') && searchParams.get('ow');
  if (!isResizable || !(height || width)) return url;
  if (height) searchParams.set('h', String(PixelRatio.getPixelSizeForLayoutSize(height)));
  if (width) searchParams.set('w', String(PixelRatio.getPixelSizeForLayoutSize(width)));
  searchParams.set('resize', resize);
  return address.href;
};
