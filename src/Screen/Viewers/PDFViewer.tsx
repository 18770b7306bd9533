/*
 * Shows a PDF within the app and lets the doctor save it. `PdfView` reports failures to `giveUp`,
 * which sorts them: a locked file swaps the document for a note, anything else tells of the
 * failure and leaves the screen. A download covers the screen until it has ended, and then leaves
 * it as well.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { IconButton } from '../../Components/buttons/IconButton';
import { PdfView } from '../../Components/files/PdfView';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { downloadAndOpenFile } from '../../utils/files/downloadAndOpenFile';
import { encodedUrl } from '../../utils/files/encodedUrl';
import { tell } from '../../utils/tell';
import type { ViewerParams } from './routes';

/** Laboratories lock what they send to patients. It comes only as words, on phones as in browsers. */
const needsPassword = ({ message }: Error) => /password/i.test(message);

const PDFViewer = () => {
  const t = useText();
  const { goBack, isInFront } = useOwnScreen();
  const { title, url, patient } = useRoute<RouteProp<ViewerParams, 'PDFViewer'>>().params;
  // Both the view and the download use this encoded form, so they ask for the same address.
  const address = encodedUrl(url);
  const [isDownloading, setIsDownloading] = useState(false);
  const [isLocked, setLocked] = useState(false);

  const download = () => {
    setIsDownloading(true);
    // The screen closes with the download, unlike the image viewer, which stays open.
    const end = () => {
      setIsDownloading(false);
      goBack();
    };
    // Whatever its address ends in: else no program would open it.
    downloadAndOpenFile(address, end, { ending: 'pdf', isKept: true, isAwaited: isInFront });
  };

  const giveUp = (failure: Error) => {
    // The screen stays here, because the header's button still lets the doctor save the locked
    // file. A message such as "Password required" matches, as the test ignores case.
    if (needsPassword(failure)) return setLocked(true);
    // Just the error's name is logged; its message might carry the document's address.
    console.warn('PDF:', failure.name);
    tell('Fail to load file PDF');
    goBack();
  };

  // `isLocked` is never set back, so `PdfView` isn't mounted again on this screen once a password
  // was asked for.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title || t('components.document')}
        subTitle={patient}
        RightComponents={
          <IconButton icon={Images.DOWNLOAD} label={t('common.download')} onPress={download} />
        }
      />
      {isLocked ? (
        <EmptyList label={t('PDFScreen.locked')} />
      ) : (
        <PdfView url={address} onError={giveUp} />
      )}
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

export default PDFViewer;
