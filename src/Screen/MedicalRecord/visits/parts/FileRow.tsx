import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { checkFile, getFileName } from '../../../../utils/files/fileTypes';
import { isWebAddress } from '../../../../utils/isWebAddress';
import { IconRow } from '../../parts/IconRow';

type Props = {
  name?: string;
  address: string;
  /** Whatever its address ends in */
  isPdf?: boolean;
};

export const FileRow = ({ name, address, isPdf = checkFile(address) === 'pdf' }: Props) => {
  const { navigate } = useOwnScreen();
  const title = name || getFileName(address);
  const open = () => navigate(isPdf ? 'PDFViewer' : 'WebViewScreen', { url: address, title });
  return (
    <IconRow
      isLink
      icon={Images.attachment}
      title={title}
      onPress={isWebAddress(address) ? open : undefined}
    />
  );
};
