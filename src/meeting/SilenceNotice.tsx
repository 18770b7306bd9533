import type { TextKey } from '../i18n/textKey';
import { Notice } from './RoomNotice';
import type { RoomAccess } from './useRoom';
import { useSilence } from './useSilence';

type Props = { room?: RoomAccess; onPhone?: TextKey };

/** Why nobody in the room hears the doctor. The panel of a phone call lies over the top of the screen. */
export const SilenceNotice = ({ room, onPhone = 'Meeting.onPhone' }: Props) => {
  const silence = useSilence(room);
  return silence ? <Notice tx={silence === 'phone' ? onPhone : 'Meeting.elsewhere'} /> : null;
};
