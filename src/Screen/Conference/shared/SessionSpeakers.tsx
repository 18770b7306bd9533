import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { translated } from '../../../utils/translated';

type Props = { speakers: ConferenceSession['circle_schedule_speakers']; tx?: TextKey };

/** Everybody who speaks; each leads to his profile. */
export const SessionSpeakers = ({ speakers, tx = 'Conference.faculty' }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <View>
      <TranslatedText tx={tx} style={styles.label} />
      <View style={styles.speakers}>
        {speakers.map(({ doctor_id, user_speaker }) => (
          <Pressable
            key={doctor_id}
            role="button"
            onPress={() => navigate('WorkspaceMemberDetail', { doctor_id })}
            style={({ pressed }) => [styles.speaker, pressed && styles.pressed]}
          >
            <Avatar path={user_speaker.avatar} fallback={Images.AVATAR} size={24} />
            <Text style={styles.name}>
              {translated(user_speaker.speaker_multi_language, 'name', user_speaker.name)}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  label: { color: Colors.gray_500, fontFamily: FontPicker.normal, fontSize: normalize(13) },
  speakers: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap' },
  speaker: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  pressed: { opacity: 0.6 },
  name: {
    color: Colors.blue_primary,
    fontFamily: FontPicker.Inter.medium,
    fontSize: normalize(14),
  },
});
