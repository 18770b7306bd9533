import { translate } from '../../../i18n/i18n';
import { ask } from '../../../utils/ask';
import { type PlannedTimes, stayTimeText } from '../records';

const labels = { date_in: 'RoomBedScreen.timeIn', date_out: 'RoomBedScreen.timeOut' } as const;

/**
 * Asked when a colleague has changed the same times while the doctor was choosing his. Resolves
 * with whether the doctor's times should replace them.
 */
export const askWhichTimes = (
  patient: string,
  theirs: PlannedTimes,
  ends: (keyof PlannedTimes)[],
) => {
  const times = ends.map((end) => `${translate(labels[end])}: ${stayTimeText(theirs[end])}`);
  return ask(
    translate('common.alert'),
    [translate('RoomBedScreen.timesChanged', { name: patient }), ...times].join('\n'),
    [
      { text: translate('RoomBedScreen.keepTheirTimes'), value: false },
      { text: translate('RoomBedScreen.useMyTimes'), value: true },
    ],
  );
};
