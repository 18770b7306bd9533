/*
 * Draws the button that opens the filter, with one count feeding both its accessibility label and
 * its count prop, so that what is read aloud agrees with what is passed for display.
 */
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { withAnyCount } from '../../../../utils/counts';
import { sizeOf, type TopicFilter } from '../../records';

type Props = { filter: TopicFilter; onPress: () => void };

/** Tells how many labels and authors the list is narrowed to. */
export const FilterButton = ({ filter, onPress }: Props) => {
  const t = useText();
  const count = sizeOf(filter);
  return (
    <IconButton
      icon={Images.FILTER_QA_CIRCLE}
      label={withAnyCount(t('common.filter'), count)}
      count={count}
      onPress={onPress}
    />
  );
};
