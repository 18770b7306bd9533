import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Absent where it can't be done */
  onCopy?: () => void;
  onRemove?: () => void;
};

/** What can be done with a message */
export const OptionMessage = ({ visible, onClose, onCopy, onRemove }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Channel.messageOptions')}>
      {onCopy ? <MenuEntry icon={Images.COPY} text="Sao chép tin nhắn" onPress={onCopy} /> : null}
      {onRemove ? (
        <MenuEntry icon={Images.DELETE_CIRCLE} text="Xoá tin nhắn" onPress={onRemove} />
      ) : null}
    </BottomSheet>
  );
};
