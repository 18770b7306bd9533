/*
 * Shows the first few speakers of a session with picture and translated name, in a row that wraps,
 * and marks with an ellipsis that there are more.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { translated } from '../../../utils/translated';

/**
 * With four speakers the third name ends in ", …"; with exactly three nothing is added.
 */
const SHOWN = 3;

type Props = { speakers?: ConferenceSession['circle_schedule_speakers'] };

/** Who speaks, in a list of sessions; the session itself names them all. */
export const FirstSpeakers = ({ speakers = [] }: Props) => {
  // No speakers, no row, so a parent's gap isn't spent on an empty view.
  if (!speakers.length) return null;
  return (
    <View style={styles.speakers}>
      {speakers.slice(0, SHOWN).map(({ user_id, user_speaker }, index) => (
        <View key={user_id} style={styles.speaker}>
          <Avatar path={user_speaker?.avatar} fallback={Images.AVATAR} size={20} />
          <Text style={styles.name}>
            {translated(user_speaker?.speaker_multi_language, 'name', user_speaker?.name)}
            {index === SHOWN - 1 && speakers.length > SHOWN ? ', …' : ''}
          </Text>
        </View>
      ))}
    </View>
  );
};

/**
 * `maxWidth` and `flexShrink` together make a long name wrap beside its picture instead of running
 * out of the row.
 */
const styles = StyleSheet.create({
  speakers: { columnGap: 12, flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  speaker: { alignItems: 'center', flexDirection: 'row', gap: 6, maxWidth: '100%' },
  name: { ...textStyles.quiet, flexShrink: 1 },
});
