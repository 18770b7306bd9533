import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { IconButton } from '../../Components/buttons/IconButton';
import { PdfView } from '../../Components/files/PdfView';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { downloadAndOpenFile } from '../../utils/files/downloadAndOpenFile';
import { encodedUrl } from '../../utils/files/encodedUrl';
import { showToast } from '../../utils/showToast';
import type { ViewerParams } from './routes';

const PDFViewer = () => {
  const t = useText();
  const navigation = useNavigation();
  const { title, url } = useRoute<RouteProp<ViewerParams, 'PDFViewer'>>().params;
  const address = encodedUrl(url);
  const [isDownloading, setIsDownloading] = useState(false);

  // The doctor may have left meanwhile.
  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  const download = () => {
    setIsDownloading(true);
    downloadAndOpenFile(address, () => {
      setIsDownloading(false);
      close();
    });
  };

  const giveUp = (failure: Error) => {
    console.warn('PDF:', failure.name);
    showToast(true, 'error', 'Fail to load file PDF');
    close();
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title}
        RightComponents={
          <IconButton icon={Images.DOWNLOAD} label={t('common.download')} onPress={download} />
        }
      />
      <PdfView url={address} onError={giveUp} />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

export default PDFViewer;
