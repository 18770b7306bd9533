import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

type Props = { visible: boolean; onClose: () => void; onEdit: () => void };

/** What the doctor can do with his own topic or comment. */
export const TopicEditOptionModal = ({ onEdit, ...sheet }: Props) => (
  <MenuSheet
    {...sheet}
    entries={[
      {
        icon: Images.EDIT,
        tx: 'TopicDetail.TopicEditOptionModal.editTopic',
        color: Colors.blue_primary,
        onPress: onEdit,
      },
    ]}
  />
);
