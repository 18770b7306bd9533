/*
 * Shows a bottom sheet with a single entry for editing. The caller owns the visibility and does
 * the editing; the entry only passes the tap on.
 */
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Props = { visible: boolean; onClose: () => void; onEdit: () => void };

/** What the doctor can do with his own topic or comment. */
export const TopicEditOptionModal = ({ visible, onClose, onEdit }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Topic.options')}>
      <MenuEntry
        icon={Images.EDIT}
        tx="TopicDetail.TopicEditOptionModal.editTopic"
        color={Colors.blue_primary}
        onPress={() => {
          // The sheet can't hide itself, so without this call it would still be visible while the
          // editing begins.
          onClose();
          onEdit();
        }}
      />
    </BottomSheet>
  );
};
