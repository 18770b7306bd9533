import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { checkFile, getFileName, isDocument, isImage } from '../../../../utils/files/fileTypes';
import { isWebAddress } from '../../../../utils/isWebAddress';
import { openPaper } from '../../openPaper';
import { IconRow } from '../../parts/IconRow';

type Props = {
  name?: string;
  address: string;
  /** Whose file it is */
  patient: string | undefined;
  /** Whatever its address ends in */
  isPdf?: boolean;
};

export const FileRow = ({
  name,
  address,
  patient,
  isPdf = checkFile(address) === 'pdf',
}: Props) => {
  const screen = useOwnScreen();
  const title = name || getFileName(address);
  const open = () => {
    if (isPdf) screen.navigate('PDFViewer', { url: address, title, patient });
    // As a page, a photo would stay in the browser, and a document among the phone's downloads.
    else if (isImage(address) || isDocument(address)) openPaper(screen, address, title, patient);
    else screen.navigate('WebViewScreen', { url: address, title, patient });
  };
  return (
    <IconRow
      isLink
      icon={Images.attachment}
      title={title}
      onPress={isWebAddress(address) ? open : undefined}
    />
  );
};
