/*
 * Shows the status of a stay as a coloured pill, with "-" on gray for a status that `stateOf`
 * doesn't know.
 */
import type { ReservationStatus } from '../../../api/records/beds';
import { StatusPill } from '../../../Components/texts/StatusPill';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { stateOf } from '../records';

/** What has become of a stay. */
export const StateBadge = ({ status }: { status: ReservationStatus }) => {
  const t = useText();
  const state = stateOf({ status });
  return (
    <StatusPill label={state ? t(state.label) : '-'} color={state?.color ?? Colors.gray_500} />
  );
};
