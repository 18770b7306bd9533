/*
 * Draws a pressable picture with text for posts and comments, and builds the vote button on top of
 * it. The vote button keeps no state: icon, text and pressed state all come from the item it is
 * given, so a vote shows only once the caller passes a changed item.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { withCount } from '../../../utils/counts';
import { countOf } from '../records';

type Props = {
  icon: keyof typeof Images;
  text: string;
  /**
   * Read out in place of the visible text; without it, the text itself speaks.
   */
  label?: string;
  isOn?: boolean;
  onPress: () => void;
};

/** A picture and a number or word, below a post or comment */
export const CountButton = ({ icon, text, label, isOn, onPress }: Props) => (
  <Touchable aria-label={label} aria-pressed={isOn} onPress={onPress} style={styles.button}>
    <Image source={Images[icon]} resizeMode="contain" style={styles.icon} />
    <Text style={styles.text}>{text}</Text>
  </Touchable>
);

type VoteProps = {
  item: { is_voted: boolean; vote_count: number };
  onPress: () => void;
  /** Only the number */
  isShort?: boolean;
};

export const VoteButton = ({ item, onPress, isShort }: VoteProps) => {
  const t = useText();
  const number = countOf(item.vote_count);
  // The plural starts at 2: both 0 and 1 take 'Forum.vote'. The short form shows the bare number,
  // while the label says what it counts in either case.
  const count = t(number > 1 ? 'Forum.votes' : 'Forum.vote', { number });
  return (
    <CountButton
      icon={item.is_voted ? 'QA_UPVOTE_ACTIVE_CIRCLE' : 'QA_UPVOTE_INACTIVE_CIRCLE'}
      text={isShort ? String(number) : count}
      label={withCount(t('Forum.voteFor'), number)}
      isOn={!!item.is_voted}
      onPress={onPress}
    />
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
  },
  icon: { height: 20, width: 20 },
  text: { ...textStyles.strong, flexShrink: 1 },
});
