/*
 * Shows one session as a card that opens its detail page, with a separate calendar button on top.
 * The texts come from the session and from its room, `circle_info`, and lines without a value are
 * left out. The state chip is worked out at each render, while the keyword affects just the title.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { localTime } from '../../../utils/dates';
import { DAY, TIME } from '../../../utils/timeFormats';
import { translated } from '../../../utils/translated';
import { useTimePassing } from '../../../utils/useTimePassing';
import { durationText, sessionState } from '../records';
import { FirstSpeakers } from '../shared/FirstSpeakers';
import { IconLine } from '../shared/IconLine';
import { offerSession } from '../shared/offerSession';
import { StateChip } from '../shared/StateChip';
import { MarkedText } from './MarkedText';

type Props = { session: ConferenceSession; keyword: string };

/** A session of a conference, with a way into the doctor's calendar. */
export const ConferenceSessionItem = ({ session, keyword }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // `sessionState` is asked during the render, so the chip is only as fresh as the last one.
  // Without renders as time passes, a session could begin or end while its chip still showed the
  // former state.
  useTimePassing('minute');
  const { id, title, duration, schedule_date, circle_schedule_language } = session;
  // A session may come without a room. Then the name line is left out, and `description` and
  // `place` are looked up with undefined values.
  const room = session.circle_info;
  // The room's own text goes along as the third argument, beside its translations and the name of
  // the field.
  const description = translated(room?.circle_language, 'description', room?.description);
  const place = translated(room?.circle_language, 'location', room?.location);
  // With a keyword the title appears as it is stored, untranslated, and `MarkedText` looks for the
  // word in that wording; without one the translated title is shown. The calendar button is a
  // sibling of the card, not a child, so pressing it isn't a press on the card. Its label includes
  // the title, which tells the buttons of a list apart for a screen reader.
  return (
    <View style={styles.item}>
      <Card onPress={() => navigate('ConferenceScheduleDetail', { schedule_id: id })}>
        <StateChip state={sessionState(session)} />
        <MarkedText
          numberOfLines={2}
          keyword={keyword}
          text={keyword ? title : translated(circle_schedule_language, 'title', title)}
          style={textStyles.strong}
        />
        {room ? (
          <Text numberOfLines={1} style={textStyles.link}>
            {translated(room.circle_language, 'name', room.name)}
          </Text>
        ) : null}
        {description ? (
          <Text numberOfLines={2} style={textStyles.quiet}>
            {description}
          </Text>
        ) : null}
        <FirstSpeakers speakers={session.circle_schedule_speakers} />
        <View style={styles.facts}>
          {duration ? <IconLine icon="CLOCK" text={durationText(session)} /> : null}
          <IconLine icon="CALENDAR_5" text={localTime(schedule_date).format(`${DAY} - ${TIME}`)} />
          {place ? <IconLine icon="location_point" text={place} /> : null}
        </View>
      </Card>
      <IconButton
        icon={Images.calendar_text}
        label={`${t('DisciplinaryDetailScreen.addToCalendar')}: ${title}`}
        onPress={() => void offerSession(session)}
        style={styles.calendar}
      />
    </View>
  );
};

/**
 * `calendar` is taken out of the flow and laid over the card's upper right corner, so it takes no
 * room from the texts.
 */
const styles = StyleSheet.create({
  item: { marginBottom: 12 },
  calendar: { position: 'absolute', right: 12, top: 10 },
  facts: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
});
