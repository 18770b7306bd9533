/*
 * Sums up a meeting on its last slide: clinic, room, day, those present, and how many cases were
 * approved. The numbers are counted from the cases handed in, while the attendance is a query of
 * its own that is asked again when the slide appears.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { localTime } from '../../../../utils/dates';
import { FontPicker } from '../../../../utils/FontPicker';
import { DAY } from '../../../../utils/timeFormats';
import { CONCLUDED, hasCome } from '../../records';
import { SLIDE_FOOT } from '../parts/SlideButtons';
import type { OpenRoom } from '../queries';
import type { Attendance } from '../withThoseInside';
import { slideBackground } from './slideBackground';

type Props = {
  room: OpenRoom;
  day: Date;
  cases: readonly MdtCase[];
  /**
   * Still a query, unlike `cases`: only the line of participants waits for it, and the other lines
   * are shown whatever becomes of it.
   */
  checkins: Loading<Attendance[]>;
};

/** Who was there and what was decided */
export const SummarySlide = ({ room, day, cases, checkins }: Props) => {
  const t = useText();
  const { refetch } = checkins;
  // People may have checked in since the list was last fetched. `void` drops the promise, because
  // an effect may return nothing but a cleanup function.
  useEffect(() => void refetch(), [refetch]);

  // Whatever isn't concluded counts as not approved, so the two numbers add up to all cases: of 5
  // with 3 concluded, the slide says 3 and 2.
  const approved = cases.filter(({ status }) => status === CONCLUDED).length;

  return (
    <ScrollView style={slideBackground} contentContainerStyle={styles.lines}>
      <Text role="heading" style={styles.title}>
        {t('DisciplinaryDetailScreen.mdt2')}
      </Text>
      <Text style={styles.name}>{room.clinic?.name}</Text>
      <Text style={styles.name}>{room.name}</Text>
      <Line tx="calendar.day" value={localTime(day).format(DAY)} />
      <Loaded isPart query={checkins}>
        {(list) => <Line tx="DisciplinaryScreen.participants" value={namesOfPresent(list)} />}
      </Loaded>
      <Line tx="DisciplinaryScreen.preside" value={room.preside?.name} />
      <Line tx="DisciplinaryScreen.numApproved" value={approved} />
      <Line tx="DisciplinaryScreen.numNotApproved" value={cases.length - approved} />
    </ScrollView>
  );
};

/**
 * Names that are missing or empty are dropped before joining, so they leave no stray commas. If
 * nobody has come, the result is an empty string and the label stands alone.
 */
const namesOfPresent = (checkins: Attendance[]) =>
  checkins
    .filter(hasCome)
    .map(({ doctor }) => doctor?.name)
    .filter(Boolean)
    .join(', ');

/**
 * The default replaces only undefined, as for a room without a chairperson. A count of 0 is kept
 * and shown as 0.
 */
const Line = ({ tx, value = '' }: { tx: TextKey; value?: string | number }) => {
  const t = useText();
  return (
    <Text style={styles.line}>
      <Text style={styles.label}>{t(tx)}: </Text>
      {value}
    </Text>
  );
};

/**
 * `flexGrow` lets the content fill the slide, so that few lines are centred; more lines than fit
 * make it scroll.
 */
const styles = StyleSheet.create({
  lines: {
    flexGrow: 1,
    gap: 12,
    justifyContent: 'center',
    padding: 24,
    paddingBottom: SLIDE_FOOT,
  },
  title: { ...whiteTexts.huge, textAlign: 'center' },
  name: { ...whiteTexts.title, textAlign: 'center' },
  line: { ...whiteTexts.reading, textAlign: 'center' },
  label: { fontFamily: FontPicker.bold },
});
