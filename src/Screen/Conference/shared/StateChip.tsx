import { StatusPill } from '../../../Components/texts/StatusPill';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { stateTexts, type TimeState } from '../records';

const colors = {
  running: { textColor: Colors.red_635, color: Colors.red_75 },
  coming: { textColor: Colors.green_625, color: Colors.green_50 },
  over: { textColor: Colors.gray_600, color: Colors.gray_100 },
};

type Props = { state: TimeState; tx?: TextKey };

export const StateChip = ({ state, tx = stateTexts[state] }: Props) => {
  const t = useText();
  return <StatusPill label={t(tx)} {...colors[state]} />;
};
