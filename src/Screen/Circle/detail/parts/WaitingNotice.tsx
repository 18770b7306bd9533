/*
 * Shows how many requests to join are pending in a circle, as a bar that can be pressed. The
 * number comes from the circle's statistic, and where a press leads is up to the parent.
 */
import { Image, StyleSheet } from 'react-native';
import type { Id } from '../../../../api/records/values';
import { ALREADY_READ } from '../../../../api/useScreenQuery';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { getColor } from '../../../../utils/colors';
import { useCircleStatistic } from '../../queries';

type Props = { circleId: Id; onPress: () => void };

/** Says at the top of a long page that somebody asks to be let in, and leads to him. */
export const WaitingNotice = ({ circleId, onPress }: Props) => {
  const value = useCircleStatistic(circleId, ALREADY_READ).data?.pending_count;
  // Covers both a statistic that isn't there yet and a count of 0, so the bar takes no room in
  // either case. With 2 pending, the text gets 2 as its `value`.
  if (!value) return null;
  return (
    <Touchable onPress={onPress} style={styles.notice}>
      <TranslatedText tx="CircleDetail.waiting" option={{ value }} style={styles.text} />
      <Image source={Images.ARROW_RIGHT_BLACK} resizeMode="contain" style={styles.arrow} />
    </Touchable>
  );
};

/**
 * The text takes all the room that is left, which keeps the arrow at the end of the row.
 */
const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    backgroundColor: getColor('yellow-bg'),
    borderRadius: 12,
    flexDirection: 'row',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  text: { ...textStyles.strong, flex: 1 },
  arrow: { height: 16, width: 16 },
});
