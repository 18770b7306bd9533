/*
 * Shows the document behind a url under a header that names the patient; both arrive ready with
 * the navigation, as openReport of the case screen sends them, so nothing about the case is loaded
 * here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { PdfView } from '../../../Components/files/PdfView';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { DownArrowTitleHeader } from '../../../Components/headers/DownArrowTitleHeader';
import { useText } from '../../../i18n/useText';
import type { MdtParams } from '../routes';

/** What a meeting has decided on a case, as a document */
export default function CaseReport() {
  const t = useText();
  const { url, patient } = useRoute<RouteProp<MdtParams, 'PDFScreen'>>().params;
  return (
    <ScreenFrame>
      <DownArrowTitleHeader title={t('PDFScreen.title')} subTitle={patient} />
      <PdfView url={url} />
    </ScreenFrame>
  );
}
