import { StatusPill } from '../../../Components/texts/StatusPill';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { stateTexts, type TimeState } from '../records';

const colors = {
  running: { textColor: '#B42318', color: '#FEF3F2' },
  coming: { textColor: '#027A48', color: '#ECFDF3' },
  over: { textColor: '#475467', color: '#F2F4F7' },
};

type Props = { state: TimeState; tx?: TextKey };

export const StateChip = ({ state, tx = stateTexts[state] }: Props) => {
  const t = useText();
  return <StatusPill label={t(tx)} {...colors[state]} />;
};
