import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import type { TextKey } from '../i18n/textKey';
import { Notice } from './Notice';
import { useLiveElsewhere } from './useLiveElsewhere';
import type { RoomAccess } from './useRoom';
import { useSilence } from './useSilence';

type Props = { room?: RoomAccess; onPhone?: TextKey };

/**
 * Says why nobody in the room hears the doctor, and whether people in another room still do.
 * `onPhone` is the text for a phone call. This stands in the lower part of a room, because the
 * panel of a phone call covers the top.
 */
export const SilenceNotice = ({ room, onPhone = 'Meeting.onPhone' }: Props) => {
  const silence = useSilence(room);
  const there = useLiveElsewhere(room);
  if (!silence) return there ? <Notice tx={there} /> : null;
  return (
    <Notice tx={silence === 'phone' ? onPhone : 'Meeting.elsewhere'}>
      {there ? <TranslatedText tx={there} style={textStyles.text} /> : null}
    </Notice>
  );
};
