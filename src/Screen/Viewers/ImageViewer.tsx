/*
 * Shows one picture that can be zoomed, with a header naming it and its patient, and lets the
 * doctor save it. A picture that fails to show sets `hasFailed`, which brings up the download
 * button even where the route didn't allow for it. While a download runs, an overlay lies over the
 * screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { IconButton } from '../../Components/buttons/IconButton';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { ZoomArea } from '../../Components/pictures/ZoomArea';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { downloadAndOpenFile } from '../../utils/files/downloadAndOpenFile';
import { endingOf } from '../../utils/files/fileTypes';
import type { ViewerParams } from './routes';

const ImageViewer = () => {
  const t = useText();
  const { title, url, patient, canDownload } =
    useRoute<RouteProp<ViewerParams, 'ImageViewer'>>().params;
  const { isInFront } = useOwnScreen();
  const [isDownloading, setIsDownloading] = useState(false);
  // Most browsers can't show an iPhone's HEIC, but another program on the computer may.
  const [hasFailed, setFailed] = useState(false);

  // The overlay goes when `downloadAndOpenFile` calls back; the screen itself stays open.
  // `isInFront` is passed as a function, so it can be asked at that later moment instead of now.
  const download = () => {
    setIsDownloading(true);
    downloadAndOpenFile(url, () => setIsDownloading(false), {
      // An older chat's address may not tell it: without an ending, nothing opens the saved photo.
      ending: endingOf(url) || 'jpg',
      isKept: true,
      isAwaited: isInFront,
    });
  };

  // Without `canDownload`, the button is missing until `onFail` fires. Nothing resets `hasFailed`,
  // so from then on it stays.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title || t('components.image')}
        subTitle={patient}
        RightComponents={
          canDownload || hasFailed ? (
            <IconButton icon={Images.DOWNLOAD} label={t('common.download')} onPress={download} />
          ) : null
        }
      />
      <ZoomArea uri={url} label={title || t('components.image')} onFail={() => setFailed(true)} />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

export default ImageViewer;
