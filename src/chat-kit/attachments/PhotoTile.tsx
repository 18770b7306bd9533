/*
 * Shows a remote picture as a button, falling back to the copy on this phone when its address
 * fails to load. Two loading states are kept, and the one in use decides what a press does: call
 * `onPress`, or reload after a failure. A long press stays the same in both cases, while the
 * children vanish on failure.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useText } from '../../i18n/useText';
import { GalleryImage } from './GalleryImage';
import { ownPhoto } from './ownPhotos';
import { useLoadingImage } from './useLoadingImage';

type Props = {
  url: string;
  label: string;
  isWhole: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  style: StyleProp<ViewStyle>;
  /** Over the picture */
  children?: ReactNode;
};

/** A picture to press, or, when it couldn't be had, to try again */
export const PhotoTile = ({
  url,
  label,
  isWhole,
  onPress,
  onLongPress,
  style,
  children,
}: Props) => {
  const t = useText();
  const stored = useLoadingImage(url);
  const own = stored.state === 'failed' ? ownPhoto(url) : undefined;
  const ownLoading = useLoadingImage(own);
  // If the local copy fails too, the tile goes back to `stored`, so a press retries the service's
  // address and not the copy.
  const isOwn = !!own && ownLoading.state !== 'failed';
  const loading = isOwn ? ownLoading : stored;
  const hasFailed = loading.state === 'failed';
  return (
    <Pressable
      role="button"
      aria-label={hasFailed ? `${t('common.reload')}: ${label}` : label}
      onPress={hasFailed ? loading.onReloadImage : onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [style, pressed && { opacity: 0.8 }]}
    >
      <GalleryImage
        url={isOwn ? own : url}
        contentFit={isWhole ? 'contain' : 'cover'}
        loading={loading}
      />
      {hasFailed ? null : children}
    </Pressable>
  );
};
