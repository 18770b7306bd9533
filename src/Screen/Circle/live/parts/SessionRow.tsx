/*
 * Draws one session of a day's timeline: start and end time at the left, a ring with a line in the
 * middle, and a card with the details at the right. The same row serves circles and conference
 * rooms; isConference decides on the state chip, the icon of the extra button and its label. The
 * row only reports taps, through onPress for the card and onMore for the button, and leaves their
 * meaning to the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CircleSchedule } from '../../../../api/records/liveStreams';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Card } from '../../../../Components/frame/Card';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { TIME } from '../../../../utils/timeFormats';
import { translated } from '../../../../utils/translated';
import { durationText, endOf, sessionState } from '../../../Conference/records';
import { FirstSpeakers } from '../../../Conference/shared/FirstSpeakers';
import { IconLine } from '../../../Conference/shared/IconLine';
import { StateChip } from '../../../Conference/shared/StateChip';
import { publicationOf } from '../records';
import { SessionChip } from './SessionChip';

type Props = {
  session: CircleSchedule;
  /** Of a conference room, whose sessions can't be changed here but put into the calendar */
  isConference: boolean;
  onPress: () => void;
  /** The button on the card */
  onMore: () => void;
};

/** A session at its time of the day. */
export const SessionRow = ({ session, isConference, onPress, onMore }: Props) => {
  const t = useText();
  const { title, content, circle_schedule_language: texts } = session;
  // The session's own content is passed along with its translations. If the result is empty, the
  // card leaves the paragraph out instead of keeping a blank line.
  const description = translated(texts, 'content', content);
  // Drives the chip and the timeline alike: a running session gets a dot inside its ring, one that
  // is over gets a grey ring and line, and any other state shows an empty blue ring.
  const state = sessionState(session);
  const isOver = state === 'over';
  const publication = publicationOf(session);
  // Both components take the same state; SessionChip merely gives a running session another text.
  // The capital letter is needed, as JSX would read a lower-case name as a built-in element.
  const Chip = isConference ? StateChip : SessionChip;
  // Names the action of the button, which has only an icon. The title is added to the label below
  // so that a screen reader can tell the buttons of several sessions apart.
  const more = t(isConference ? 'DisciplinaryDetailScreen.addToCalendar' : 'Forum.options');
  return (
    <View style={styles.row}>
      <View style={styles.times}>
        <Text style={textStyles.strong}>{localTime(session.schedule_date).format(TIME)}</Text>
        <Text style={textStyles.quiet}>{localTime(endOf(session)).format(TIME)}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.ring, isOver && styles.overRing]}>
          {state === 'running' ? <View style={styles.dot} /> : null}
        </View>
        <View style={[styles.line, isOver && styles.overLine]} />
      </View>
      <View style={styles.place}>
        <Card onPress={onPress} style={styles.card}>
          <View style={styles.chips}>
            <Chip state={state} />
            <StatusPill label={t(publication.label)} color={publication.color} />
          </View>
          <Text numberOfLines={2} style={textStyles.link}>
            {translated(texts, 'title', title)}
          </Text>
          {description ? (
            <Text numberOfLines={2} style={styles.text}>
              {description}
            </Text>
          ) : null}
          <FirstSpeakers speakers={session.circle_schedule_speakers} />
          <IconLine icon="CLOCK" text={durationText(session)} />
        </Card>
        <IconButton
          icon={isConference ? Images.calendar_text : Images.THREE_DOT}
          label={`${more}: ${title}`}
          onPress={onMore}
          style={styles.more}
          iconStyle={styles.moreIcon}
        />
      </View>
    </View>
  );
};

/**
 * The line stretches to the bottom of the row, including the 12 below the card, so it fills the
 * space between two sessions. The ring is 16 wide with a border of 2, which leaves 12 inside for
 * the dot of 8. The extra button lies over the card's corner as its sibling, and the 36 to the
 * right of the chips keeps them from running under it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  times: { paddingTop: 14, width: normalize(48) },
  track: { alignItems: 'center', paddingTop: 16, width: 16 },
  ring: {
    alignItems: 'center',
    borderColor: Colors.blue_primary,
    borderRadius: 8,
    borderWidth: 2,
    height: 16,
    justifyContent: 'center',
    width: 16,
  },
  overRing: { borderColor: Colors.gray_300 },
  dot: { backgroundColor: Colors.blue_primary, borderRadius: 4, height: 8, width: 8 },
  line: { backgroundColor: Colors.blue_primary, flex: 1, width: 1 },
  overLine: { backgroundColor: Colors.gray_300 },
  place: { flex: 1, paddingBottom: 12 },
  card: { padding: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingRight: 36 },
  text: { ...textStyles.quiet, flexShrink: 1 },
  more: { position: 'absolute', right: 10, top: 10 },
  moreIcon: { tintColor: Colors.blue_primary },
});
