import { translate } from '../../../i18n/i18n';
import { ask } from '../../../utils/ask';
import { TIME } from '../../../utils/timeFormats';
import { dayText, type Span } from '../records';

const labels = { timeIn: 'RoomBedScreen.timeIn', timeOut: 'RoomBedScreen.timeOut' } as const;

/**
 * Asked when a colleague has changed the same times while the doctor was choosing his. Resolves
 * with whether the doctor's times should replace them.
 */
export const askWhichTimes = (patient: string, theirs: Span, ends: (keyof Span)[]) => {
  const times = ends.map(
    (end) => `${translate(labels[end])}: ${theirs[end].format(TIME)} ${dayText(theirs[end])}`,
  );
  return ask(
    translate('common.alert'),
    [translate('RoomBedScreen.timesChanged', { name: patient }), ...times].join('\n'),
    [
      { text: translate('RoomBedScreen.keepTheirTimes'), value: false },
      { text: translate('RoomBedScreen.useMyTimes'), value: true },
    ],
  );
};
