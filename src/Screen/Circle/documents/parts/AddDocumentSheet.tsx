import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import type { NewKind } from '../records';

type Choice = NewKind | 'files';

type Props = { visible: boolean; onClose: () => void; onChoose: (choice: Choice) => void };

/** Asks what to add to a circle's documents. */
export const AddDocumentSheet = ({ visible, onClose, onChoose }: Props) => {
  const t = useText();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      label={t('CircleDetail.CircleDocument.uploadResource')}
    >
      <MenuEntry
        icon={Images.FOLDER_CIRCLE}
        tx="components.addFolder"
        onPress={() => onChoose('folder')}
      />
      <MenuEntry
        icon={Images.UPLOAD_FILE_CIRCLE}
        tx="components.uploadFile"
        onPress={() => onChoose('files')}
      />
      <MenuEntry
        icon={Images.LINK_CIRCLE}
        tx="components.addLink"
        onPress={() => onChoose('link')}
      />
    </BottomSheet>
  );
};
