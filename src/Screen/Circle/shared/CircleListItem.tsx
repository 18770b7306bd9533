/*
 * Draws a circle as a card in a list: logo, name, member count, founder and description, with
 * buttons that depend on how the doctor stands to it. `type` selects them: an invitation can be
 * accepted or refused, a request can be withdrawn, and a membership gets a live mark instead while
 * the circle is on air. Without a `type` there are neither buttons nor mark. The card changes
 * nothing itself but hands the circle's id to the caller.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Circle } from '../../../api/records/circles';
import type { Id } from '../../../api/records/values';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { CircleType, isOnAir } from '../records';

type Props = {
  item: Circle;
  /** The circles that the doctor is in, that invited him, or that he asked to join */
  type?: 'member' | 'pending' | 'waiting';
  /**
   * Left out, the card is mere text: its upper part is disabled and no longer announced as a
   * button.
   */
  onPress?: () => void;
  onAccept?: (circleId: Id, isAccepted: true) => void;
  /**
   * Serves two buttons. Refusing an invitation calls it with `(id, false)`, withdrawing one's own
   * request with `(id)` alone, so a handler used for both has to look at whether the second
   * argument is there.
   */
  onReject?: (circleId: Id, isRefused?: false) => void;
};

export default function CircleListItem({ item, type, onPress, onAccept, onReject }: Props) {
  const t = useText();
  // `seed_info` may be missing. The founder's name is then undefined and gets filtered out before
  // joining, so the line reads "7 members" without a dangling dot; a missing count shows as 0.
  const { id, name, logo, description, seed_info: founder } = item;
  // Anybody may call his circle like another one.
  const members = [`${item.member_count ?? 0} ${t('common.members')}`, founder?.name];

  // The answer buttons are siblings of the touchable part, not inside it, so pressing one doesn't
  // open the circle as well.
  return (
    <View style={styles.card}>
      <Touchable
        role={onPress ? 'button' : undefined}
        disabled={!onPress}
        onPress={onPress}
        style={styles.content}
      >
        <View style={styles.line}>
          {logo ? <Image source={{ uri: logo }} style={styles.logo} /> : null}
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {type === 'member' && isOnAir(item) ? <Text style={styles.live}>Live</Text> : null}
        </View>
        <View style={styles.line}>
          {item.type === CircleType.open ? (
            <Image source={Images.LIVE} style={styles.openMark} />
          ) : null}
          <Text style={styles.members}>{members.filter(Boolean).join(' • ')}</Text>
        </View>
        {description ? (
          <Text numberOfLines={2} style={textStyles.quiet}>
            {description}
          </Text>
        ) : null}
      </Touchable>
      {type === 'pending' ? (
        <View style={styles.buttons}>
          <PrimaryButton tx="circle.accept" onPress={() => onAccept?.(id, true)} />
          <PrimaryButton
            tx="circle.reject"
            onPress={() => onReject?.(id, false)}
            customStyle={styles.refusal}
            textStyle={styles.refusalText}
          />
        </View>
      ) : null}
      {type === 'waiting' ? (
        <View style={styles.buttons}>
          <PrimaryButton tx="circle.restore" onPress={() => onReject?.(id)} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * A radius of 18 is half the logo's 36 and makes it round. The live mark needs `overflow:
 * 'hidden'` because iOS doesn't otherwise clip a text's background to its rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderRadius: 24,
    marginBottom: 16,
    marginHorizontal: 16,
    overflow: 'hidden',
  },
  content: { gap: 8, padding: 16 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  logo: { borderRadius: 18, height: 36, width: 36 },
  name: { ...textStyles.title, flex: 1 },
  live: {
    ...textStyles.badge,
    backgroundColor: Colors.error,
    borderRadius: 12,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  openMark: { height: 15, width: 15 },
  members: { ...textStyles.text, color: Colors.blue_primary },
  buttons: {
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'flex-end',
    paddingBottom: 16,
    paddingHorizontal: 16,
  },
  refusal: { backgroundColor: Colors.gray_100 },
  refusalText: { color: Colors.gray_600 },
});
