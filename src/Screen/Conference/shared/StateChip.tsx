/*
 * Shows a time state as a pill, with the label and the colours that `timeStates` holds for it.
 */
import { StatusPill } from '../../../Components/texts/StatusPill';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { type TimeState, timeStates } from '../records';

type Props = { state: TimeState; tx?: TextKey };

export const StateChip = ({ state, tx }: Props) => {
  const t = useText();
  // A given `tx` replaces only the label; the colours still follow the state.
  const { label, ...colors } = timeStates[state];
  return <StatusPill label={t(tx ?? label)} {...colors} />;
};
