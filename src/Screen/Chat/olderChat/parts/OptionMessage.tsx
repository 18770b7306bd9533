/*
 * Offers to copy or remove a message, passing visible and onClose straight on to MenuSheet.
 */
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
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
export const OptionMessage = ({ onCopy, onRemove, ...sheet }: Props) => {
  const t = useText();
  // An action without a handler leaves undefined in its place in entries, so the caller decides
  // what is offered by the handlers it passes.
  return (
    <MenuSheet
      {...sheet}
      label={t('Channel.messageOptions')}
      entries={[
        onCopy && { icon: Images.COPY, text: 'Sao chép tin nhắn', onPress: onCopy },
        onRemove && { icon: Images.DELETE_CIRCLE, text: 'Xoá tin nhắn', onPress: onRemove },
      ]}
    />
  );
};
