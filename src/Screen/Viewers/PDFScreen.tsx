/*
 * Shows the PDF at the route's `url` under a fixed, translated title. It gives `PdfView` no
 * `onError`, so it has no handling of its own for a document that fails to load.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { PdfView } from '../../Components/files/PdfView';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { DownArrowTitleHeader } from '../../Components/headers/DownArrowTitleHeader';
import { useText } from '../../i18n/useText';
import type { ViewerParams } from './routes';

/** The report of a case meeting. */
const PDFScreen = () => {
  const t = useText();
  const { url } = useRoute<RouteProp<ViewerParams, 'PDFScreen'>>().params;
  return (
    <ScreenFrame>
      <DownArrowTitleHeader title={t('PDFScreen.title')} />
      <PdfView url={url} />
    </ScreenFrame>
  );
};

export default PDFScreen;
