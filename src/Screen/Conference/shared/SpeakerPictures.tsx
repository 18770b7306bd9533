/*
 * Draws a centred row of large, overlapping round pictures, followed by a smaller circle with the
 * number of speakers who aren't pictured. The list is cut to its first `SHOWN` entries, and the
 * rest is only counted, so the order of `speakers` decides whose picture appears.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';

/**
 * Both the cut and the count use this number, so they can't disagree.
 */
const SHOWN = 2;
const SIZE = 128;

/** The first speakers of a session, large, and how many more there are. */
export const SpeakerPictures = ({
  speakers = [],
}: {
  speakers: ConferenceSession['circle_schedule_speakers'];
}) => {
  // Five speakers give 5 - 2 = 3 and the text "+3". For two or fewer the result is zero or
  // negative, and the circle is left out.
  const more = speakers.length - SHOWN;
  // An empty list becomes one entry without a path, so the row still shows a single picture, with
  // the fallback, instead of nothing.
  const avatars = speakers.length
    ? speakers.slice(0, SHOWN).map(({ user_speaker }) => user_speaker?.avatar)
    : [undefined];
  // In the styles of the last circle, `more` must follow `ring`, because its background replaces
  // the white one.
  return (
    <View style={styles.row}>
      {avatars.map((avatar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place
        <View key={index} style={[styles.ring, index > 0 && styles.overlap]}>
          <Avatar path={avatar} fallback={Images.AVATAR} size={SIZE} />
        </View>
      ))}
      {more > 0 ? (
        <View style={[styles.ring, styles.overlap, styles.more]}>
          <Text style={styles.count}>{`+${more}`}</Text>
        </View>
      ) : null}
    </View>
  );
};

/**
 * The same width serves as the white padding around a picture and as the white border around the
 * count, so the edges look alike.
 */
const RING = 4;

/**
 * A ring is 128 + 2 * 4 = 136 wide, so a radius of 128 is more than the half, 68, and makes it a
 * full circle. The negative margin draws each circle but the first 36 over its neighbour.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  ring: { backgroundColor: Colors.white, borderRadius: SIZE, padding: RING },
  overlap: { marginLeft: -36 },
  more: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderColor: Colors.white,
    borderWidth: RING,
    height: 72,
    justifyContent: 'center',
    width: 72,
  },
  count: { ...textStyles.title, color: Colors.blue_primary },
});
