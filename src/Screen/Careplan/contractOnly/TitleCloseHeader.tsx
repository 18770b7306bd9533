/*
 * Renders a header without a border whose button on the right calls onClose; what closing means is
 * up to the caller.
 */
import { IconButton } from '../../../Components/buttons/IconButton';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Props = { tx?: TextKey; title?: string; onClose: () => void };

/**
 * A tx wins over a title; with neither, the header gets an undefined title.
 */
export const TitleCloseHeader = ({ tx, title, onClose }: Props) => {
  const t = useText();
  return (
    <HeaderCustom
      showBorder={false}
      title={tx ? t(tx) : title}
      RightComponents={
        <IconButton icon={Images.CLOSE_BLACK} label={t('common.close')} onPress={onClose} />
      }
    />
  );
};
