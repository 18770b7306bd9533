import { TranslatedText } from '../Components/texts/TranslatedText';
import type { TextKey } from '../i18n/textKey';
import { Notice, noticeText } from './RoomNotice';
import { useLiveElsewhere } from './useLiveElsewhere';
import type { RoomAccess } from './useRoom';
import { useSilence } from './useSilence';

type Props = { room?: RoomAccess; onPhone?: TextKey };

/**
 * Why nobody in the room hears the doctor, and who else still does. The panel of a phone call lies over
 * the top of the screen.
 */
export const SilenceNotice = ({ room, onPhone = 'Meeting.onPhone' }: Props) => {
  const silence = useSilence(room);
  const there = useLiveElsewhere(room);
  if (!silence) return there ? <Notice tx={there} /> : null;
  return (
    <Notice tx={silence === 'phone' ? onPhone : 'Meeting.elsewhere'}>
      {there ? <TranslatedText tx={there} style={noticeText} /> : null}
    </Notice>
  );
};
