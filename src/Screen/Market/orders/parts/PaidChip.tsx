/*
 * Shows a paid flag as a pill, its label translated and its two colours passed on as props.
 */
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { useText } from '../../../../i18n/useText';
import { paid, unpaid } from '../records';

export const PaidChip = ({ isPaid }: { isPaid: boolean }) => {
  const t = useText();
  const { label, ...colors } = isPaid ? paid : unpaid;
  return <StatusPill label={t(label)} {...colors} />;
};
