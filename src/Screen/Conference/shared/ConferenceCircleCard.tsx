/*
 * Draws one room of a conference as a card that can be pressed: its start, name, chairs and
 * description, over a picture tinted in the room's colour. Start, chairs and description are left
 * out when the record lacks them. A badge shows while the room is running, which is worked out
 * anew at each render.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ConferenceCircle } from '../../../api/records/conferences';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { DAY_OF_YEAR, TIME } from '../../../utils/timeFormats';
import { translated } from '../../../utils/translated';
import { useTimePassing } from '../../../utils/useTimePassing';
import { timeStateOf, timeStates } from '../records';

/**
 * By `groupId`; any other group gets 'u_dna'. The type ties the names to keys of `Images`, so a
 * misspelt one fails to compile.
 */
const pictures: Record<number, keyof typeof Images> = { 2: 'u_camera', 3: 'u_channel' };

/** "20419B, 4878FB" → #20419B and #4878FB; the app's own blue where a room has none. */
const colorsOf = ({ bg_color }: ConferenceCircle) => {
  // Takes each run of six hex digits in either case and ignores what stands between them. `match`
  // gives null when there is none, which the `?? []` below turns into the default colours.
  const given = bg_color?.match(/[\da-f]{6}/gi)?.map((color) => `#${color}`);
  // A default may use the one before it: a single colour serves as both ends, so the gradient
  // looks plain.
  const [first = Colors.blue_primary, last = first] = given ?? [];
  return [first, last] as const;
};

/**
 * A room that lacks either time never counts as running.
 */
const isRunning = ({ start_time, end_time }: ConferenceCircle) =>
  !!start_time && !!end_time && timeStateOf(start_time, end_time) === 'running';

type Props = { item: ConferenceCircle; groupId: number; onPress: () => void };

/** One room of a conference. */
export const ConferenceCircleCard = ({ item, groupId, onPress }: Props) => {
  // Called for its effect alone: the badge depends on the clock, so the card has to be drawn again
  // even when its props stay the same.
  useTimePassing('minute');
  const { start_time, chair_mans, circle_language } = item;
  const [color, lastColor] = colorsOf(item);
  const description = translated(circle_language, 'description', item.description);
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <Image
        source={Images[pictures[groupId] ?? 'u_dna']}
        style={[styles.picture, { tintColor: color }]}
      />
      {start_time ? (
        <View
          style={[
            styles.start,
            { backgroundImage: `linear-gradient(180deg, ${color}, ${lastColor})` },
          ]}
        >
          <Text style={whiteTexts.heading}>{localTime(start_time).format(TIME)}</Text>
          <Text style={whiteTexts.quiet}>{localTime(start_time).format(DAY_OF_YEAR)}</Text>
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={textStyles.strong}>
          {translated(circle_language, 'name', item.name)}
        </Text>
        {chair_mans?.length ? (
          <Text numberOfLines={1} style={textStyles.link}>
            {chair_mans
              .map(({ name, speaker_multi_language }) =>
                translated(speaker_multi_language, 'name', name),
              )
              .join(', ')}
          </Text>
        ) : null}
        {description ? (
          <Text numberOfLines={3} style={textStyles.quiet}>
            {description}
          </Text>
        ) : null}
      </View>
      {isRunning(item) ? (
        <View style={styles.badge}>
          <TranslatedText tx={timeStates.running.label} style={textStyles.badge} />
        </View>
      ) : null}
    </Touchable>
  );
};

/**
 * Also used for the margin of the texts. The card's padding of 12 already keeps them off the edge,
 * so 68 more clears the 80 of the picture.
 */
const PICTURE = 80;

/**
 * The minimum height of 102 is the start block's 78 plus the padding of 12 above and below, so
 * cards without a start time are no lower. The picture is out of the flow and takes no room from
 * the row.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.gray_100,
    borderRadius: 16,
    flexDirection: 'row',
    gap: 12,
    minHeight: 102,
    padding: 12,
  },
  picture: { bottom: 0, height: PICTURE, position: 'absolute', right: 0, width: PICTURE },
  start: {
    alignItems: 'center',
    borderRadius: 10,
    gap: 4,
    height: 78,
    justifyContent: 'center',
    width: 62,
  },
  /** Clear of the picture */
  texts: { flex: 1, gap: 4, marginRight: PICTURE - 12 },
  badge: {
    backgroundColor: Colors.error,
    borderRadius: 99,
    paddingHorizontal: 8,
    paddingVertical: 3,
    position: 'absolute',
    right: 12,
    top: -8,
  },
});
