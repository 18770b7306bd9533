/*
 * Lists the speakers of a session below a heading, each with a small picture and a name, side by
 * side and wrapping into further rows. Whether a speaker has a `doctor_id` decides two things
 * together: if the entry can be pressed, and if its name looks like a link. Both must follow the
 * same condition, or a name would promise a page that doesn't open.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { MaybePressable } from '../../../Components/buttons/MaybePressable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { translated } from '../../../utils/translated';

type Props = {
  /**
   * If this is undefined, nobody is listed, but the heading still stands.
   */
  speakers: ConferenceSession['circle_schedule_speakers'];
  /**
   * The heading; 'Conference.faculty' if it is left out.
   */
  tx?: TextKey;
  /** Shows the names untranslated, like the title above them. */
  isUntranslated?: boolean;
};

/** Everybody who speaks; a doctor's name leads to his profile. */
export const SessionSpeakers = ({
  speakers = [],
  tx = 'Conference.faculty',
  isUntranslated,
}: Props) => {
  const { navigate } = useOwnScreen();
  // Entries are keyed by `user_id`, so a user may occur only once in `speakers`. The plain `name`
  // of the user is also what `translated` is given as its last argument, beside the names by
  // language.
  return (
    <View>
      <TranslatedText tx={tx} style={textStyles.quiet} />
      <View style={styles.speakers}>
        {speakers.map(({ user_id, doctor_id, user_speaker }) => (
          <MaybePressable
            key={user_id}
            onPress={doctor_id ? () => navigate('WorkspaceMemberDetail', { doctor_id }) : undefined}
            style={styles.speaker}
          >
            <Avatar path={user_speaker?.avatar} fallback={Images.AVATAR} size={24} />
            <Text style={doctor_id ? styles.name : styles.guest}>
              {isUntranslated
                ? user_speaker?.name
                : translated(user_speaker?.speaker_multi_language, 'name', user_speaker?.name)}
            </Text>
          </MaybePressable>
        ))}
      </View>
    </View>
  );
};

/**
 * `maxWidth` holds an entry within the width of the list, and `flexShrink` then lets a long name
 * wrap beside its picture. `minHeight` keeps the entries high enough to be pressed comfortably.
 */
const styles = StyleSheet.create({
  speakers: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap' },
  speaker: { alignItems: 'center', flexDirection: 'row', gap: 8, maxWidth: '100%', minHeight: 44 },
  name: { ...textStyles.link, flexShrink: 1 },
  guest: { ...textStyles.text, flexShrink: 1 },
});
