/*
 * Rewrites a picture's address so that the service sends it scaled to the size it is drawn in.
 * Addresses of other hosts, or lacking the original size in `oh` and `ow`, are returned as they
 * came.
 */
import { PixelRatio } from 'react-native';
import { chatHost } from '../../platform/chat/chatHost';
import { parsedUrl } from '../../utils/parsedUrl';
import { settings } from '../../utils/settings';

type Wish = { url: string; height?: number; width?: number; resize?: string };

/** Asks for one of the chat's pictures in the size, in points, that it is drawn in. */
export const getResizedImageUrl = ({ url, height, width, resize = 'clip' }: Wish) => {
  const hosts = [`${chatHost.address()}/`, ...settings.fileRoots];
  const address = hosts.some((host) => url.includes(host)) && parsedUrl(url);
  if (!address) return url;
  const { searchParams } = address;
  const isResizable = searchParams.get('oh') && searchParams.get('ow');
  if (!isResizable || !(height || width)) return url;
  // The service counts in pixels: 120 points on a screen with two pixels a point become `h=240`.
  if (height) searchParams.set('h', String(PixelRatio.getPixelSizeForLayoutSize(height)));
  if (width) searchParams.set('w', String(PixelRatio.getPixelSizeForLayoutSize(width)));
  searchParams.set('resize', resize);
  return address.href;
};
