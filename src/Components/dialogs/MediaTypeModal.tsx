/*
 * Offers two menu entries in a dialog, each of which starts its own picker. The pickers receive
 * both setMedia and onClose, so closing is left to them and a press on an entry doesn't close the
 * dialog here.
 */
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import {
  pickDocumentAttachment,
  pickPhotoAttachments,
  type SetAttachments,
} from '../../utils/files/pickAttachments';
import { MenuEntry } from '../buttons/MenuEntry';
import { DialogBox } from './DialogBox';

type Props = { visible: boolean; onClose: () => void; setMedia: SetAttachments };

/** Asks what to attach, a document or photos, and adds what the doctor then picks. */
export const MediaTypeModal = ({ visible, onClose, setMedia }: Props) => {
  // Needed for the dialog's label alone, as the entries take keys and have them translated.
  const t = useText();
  return (
    <DialogBox
      visible={visible}
      onClose={onClose}
      label={t('Channel.attach')}
      style={{ padding: 8 }}
    >
      <MenuEntry
        icon={Images.DOCUMENT_TEXT}
        tx="components.document"
        onPress={() => pickDocumentAttachment(setMedia, onClose)}
      />
      <MenuEntry
        icon={Images.GALLERY}
        tx="components.image"
        onPress={() => pickPhotoAttachments(setMedia, onClose)}
      />
    </DialogBox>
  );
};
