import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { dayText, type Span } from '../records';

const labels = { timeIn: 'RoomBedScreen.timeIn', timeOut: 'RoomBedScreen.timeOut' } as const;

/**
 * A colleague has set the times at these ends to something else while the doctor was choosing his.
 * Tells whether the doctor's own ones are to replace them.
 */
export const askWhichTimes = (patient: string, theirs: Span, ends: (keyof Span)[]) =>
  new Promise<boolean>((resolve) => {
    const times = ends.map(
      (end) => `${translate(labels[end])}: ${theirs[end].format('HH:mm')} ${dayText(theirs[end])}`,
    );
    alert(
      translate('common.alert'),
      [translate('RoomBedScreen.timesChanged', { name: patient }), ...times].join('\n'),
      [
        { text: translate('RoomBedScreen.keepTheirTimes'), onPress: () => resolve(false) },
        { text: translate('RoomBedScreen.useMyTimes'), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });
