/*
 * Shows one photo in a ZoomArea, at first resized to the window and after a zoom from its full
 * uri. A zoom goes to the parent first and then starts sharpen; the other touch handlers are
 * passed on as they came.
 */
import { useState } from 'react';
import { fetchPhoto } from '../../Components/pictures/Photo';
import { ZoomArea } from '../../Components/pictures/ZoomArea';
import { useText } from '../../i18n/useText';
import { windowHeight, windowWidth } from '../../utils/window';
import { getResizedImageUrl } from '../attachments/getResizedImageUrl';
import { ownPhoto } from '../attachments/ownPhotos';
import type { GalleryPhoto } from '../attachments/photosOf';
import { nativeHandlers } from '../base/nativeHandlers';

type Props = {
  photo: GalleryPhoto;
  onTap: () => void;
  onPullDown: () => void;
  onPull: (way: number) => void;
  onZoom: (isZoomed: boolean) => void;
  onTurn: (step: number) => void;
  isAside: boolean;
};

/** A photo in the size of the screen. Once the doctor looks closer, it gets all its details. */
export const PhotoSlide = ({ photo, onZoom, ...touches }: Props) => {
  const t = useText();
  const { uri, attachment } = photo;
  // The initializer runs only on mount, so another photo needs a slide mounted anew, or the old
  // address would stay.
  const [shownUri, setShownUri] = useState(() =>
    getResizedImageUrl({ url: uri, width: windowWidth, height: windowHeight }),
  );
  const sharpen = async () => {
    // The resized picture stays on the screen while the full one is fetched, and also if
    // fetchPhoto answers with nothing. Once the full one is shown, further zooms skip the fetch.
    if (shownUri !== uri && (await fetchPhoto(uri))) setShownUri(uri);
  };
  return (
    <ZoomArea
      uri={shownUri}
      orElse={ownPhoto(uri)}
      label={attachment.title ?? attachment.fallback ?? t('Channel.photo')}
      onZoom={(isZoomed) => {
        onZoom(isZoomed);
        if (isZoomed) void sharpen();
      }}
      onZoomLimit={() => nativeHandlers.triggerHaptic('impactLight')}
      {...touches}
    />
  );
};
