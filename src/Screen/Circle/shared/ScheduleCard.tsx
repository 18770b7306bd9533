/*
 * Draws a live session as a card: a calendar leaf with month and day, then title, speakers and
 * hours, then up to two speaker pictures. Title and speakers' names are looked up in the
 * translations that come with the session, with the plain value as the fallback. The start is
 * converted to local time once and feeds the month, the day and the hours.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { Card } from '../../../Components/frame/Card';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { nomralizeString } from '../../../utils/text';
import { TIME } from '../../../utils/timeFormats';
import { translated } from '../../../utils/translated';
import { endOf } from '../../Conference/records';

/**
 * Names just the fields that the card reads, so a caller can pass any object that has these.
 */
type Session = Pick<
  CircleSchedule,
  'schedule_date' | 'duration' | 'title' | 'circle_schedule_language' | 'circle_schedule_speakers'
>;

/** A live session: its day, what it is about, and who speaks. */
export const ScheduleCard = ({ item, onPress }: { item: Session; onPress: () => void }) => {
  const t = useText();
  const start = localTime(item.schedule_date);
  // The translation keys are the English month names, so the month is formatted in English
  // whatever language the app is in. `start` itself has to keep its own locale, for the weekday
  // further down is formatted from it.
  const month = start.locale('en').format('MMMM') as 'January';
  const speakers = item.circle_schedule_speakers ?? [];
  // Just the time is shown, without a date: a session of 60 minutes from 23:30 reads "23:30 to
  // 00:30", though it ends on the next day.
  const end = localTime(endOf(item)).format(TIME);
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.date}>
        <Text style={styles.month}>{t(`calendar.monthNamesShort.${month}`)}</Text>
        <Text style={styles.day}>{start.format('DD')}</Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={3} style={styles.title}>
          {translated(item.circle_schedule_language, 'title', item.title)}
        </Text>
        {speakers.length ? (
          <Text numberOfLines={3} style={textStyles.quiet}>
            {speakers
              .map(({ user_speaker }) =>
                translated(user_speaker?.speaker_multi_language, 'name', user_speaker?.name),
              )
              .filter(Boolean)
              .join(' - ')}
          </Text>
        ) : null}
        <Text style={textStyles.quiet}>
          {nomralizeString(`${start.format(`dddd - ${TIME}`)} ${t('common.to')} ${end}`)}
        </Text>
      </View>
      <SpeakerPictures speakers={speakers} />
    </Card>
  );
};

/** The first two, with the number of all others on the second */
const SpeakerPictures = ({ speakers = [] }: { speakers: Session['circle_schedule_speakers'] }) => {
  // Five speakers give `more` = 3 and a "+3" over the second picture. Two give 0 and one gives -1,
  // so neither shows a number. With no speakers at all, `first` is undefined and a single fallback
  // picture remains.
  const [first, second] = speakers;
  const more = speakers.length - 2;
  return (
    <View style={styles.pictures}>
      <Avatar path={first?.user_speaker?.avatar} fallback={Images.AVATAR} size={PICTURE} />
      {second ? (
        <View style={styles.second}>
          <Avatar path={second.user_speaker?.avatar} fallback={Images.AVATAR} size={PICTURE} />
          {more > 0 ? (
            <View style={styles.more}>
              <Text style={whiteTexts.strong}>{`+${more}`}</Text>
            </View>
          ) : null}
        </View>
      ) : null}
    </View>
  );
};

/**
 * Also sets the corner radius of the layer that carries the number, so that it covers the second
 * picture exactly; change the size here and both follow.
 */
const PICTURE = 36;

/**
 * The negative margin pushes the second picture 10 points over the first.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', flexDirection: 'row', gap: 12, padding: 12 },
  date: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 10,
    justifyContent: 'center',
    minHeight: 56,
    width: 52,
  },
  month: { ...textStyles.caption, color: Colors.blue_primary },
  day: { ...textStyles.large, color: Colors.blue_primary },
  texts: { flex: 1, gap: 3 },
  title: { ...textStyles.strong, lineHeight: normalize(20) },
  pictures: { flexDirection: 'row' },
  second: { marginLeft: -10 },
  more: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    borderRadius: PICTURE / 2,
    justifyContent: 'center',
  },
});
