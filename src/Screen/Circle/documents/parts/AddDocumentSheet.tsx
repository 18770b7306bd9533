/*
 * Offers three entries, for a folder, files or a link, and reports the chosen one through
 * onChoose, while the remaining props pass straight on to the menu.
 */
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import type { NewKind } from '../records';

/**
 * Files aren't a NewKind because they are picked and uploaded, whereas a folder or a link is typed
 * into AddDocumentModal.
 */
type Choice = NewKind | 'files';

type Props = { visible: boolean; onClose: () => void; onChoose: (choice: Choice) => void };

/** Asks what to add to a circle's documents. */
export const AddDocumentSheet = ({ onChoose, ...sheet }: Props) => {
  const t = useText();
  return (
    <MenuSheet
      {...sheet}
      label={t('CircleDetail.CircleDocument.uploadResource')}
      entries={[
        {
          icon: Images.FOLDER_CIRCLE,
          tx: 'components.addFolder',
          onPress: () => onChoose('folder'),
        },
        {
          icon: Images.UPLOAD_FILE_CIRCLE,
          tx: 'components.uploadFile',
          onPress: () => onChoose('files'),
        },
        { icon: Images.LINK_CIRCLE, tx: 'components.addLink', onPress: () => onChoose('link') },
      ]}
    />
  );
};
