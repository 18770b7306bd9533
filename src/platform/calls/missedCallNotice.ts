import { translate } from '../../i18n/i18n';
import { hospitalNow, hospitalTime } from '../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../utils/timeFormats';
import { localNotices } from '../push/localNotices';
import { noticeChannel } from '../push/noticeChannel';
import type { CallOnScreen } from './callsOnScreen';

/** Says who rang in vain, which a phone's own call screen keeps in its list. */
export const showMissedCall = (
  { name, handle }: Pick<CallOnScreen, 'name' | 'handle'>,
  missedAt?: string,
) =>
  localNotices.show({
    // Of each caller the last call counts.
    id: Number(handle),
    title: name,
    message: translate('CallPanel.missed', {
      time: (missedAt ? hospitalTime(missedAt) : hospitalNow()).format(TIME_AND_DAY),
    }),
    channelId: noticeChannel.id,
    data: { missed_call: handle },
    // It has rung already.
    playSound: false,
    staysOpen: true,
  });
