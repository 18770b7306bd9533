/*
 * Shows one vital sign over a range of days: a chart and thresholds on top, the readings below,
 * and a button to add a value. The sign comes from the route and the plan's settings, and together
 * with the range it decides which readings `useReadings` loads. The same rows feed the list and,
 * reduced to one point a day, the chart. Thresholds and unit are taken from `sign` everywhere, so
 * list, chart and caption agree when a setting changes.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { FontPicker } from '../../../utils/FontPicker';
import { DAY } from '../../../utils/timeFormats';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import type { MonitoringParams } from '../routes';
import { AddVitalSignValueModal } from './AddVitalSignValueModal';
import { ChartPlace, LineChart } from './parts/LineChart';
import { ModalPickFromToDate } from './parts/ModalPickFromToDate';
import { ReadingRow } from './parts/ReadingRow';
import { useOpenedSign, useReadings } from './queries';
import {
  alarmAt,
  alarmOf,
  dayPoints,
  firstRange,
  measuredText,
  type Range,
  readingText,
} from './records';

/** How a vital sign has gone in a range of days. */
export default function VitalSignDetail() {
  const { params } = useRoute<RouteProp<MonitoringParams, 'VitalSignDetail'>>();
  // Not simply the route's `bigItem`: with a plan id the thresholds follow the plan's settings,
  // also when these change while the screen is open.
  const sign = useOpenedSign(params.bigItem, params.person_diseases_id);
  const today = useHospitalToday();
  // Holds only the ends that the user has edited. Storing the whole range here would freeze the
  // end at the day of picking.
  const [picked, setPicked] = useState<Partial<Range>>();
  // Picked ends win over the default ones. On 5 March the default is 26 February to 5 March; with
  // only the start set to the 25th, the end still moves on to 6 March after midnight.
  const range = { ...firstRange(today), ...picked };
  // One state for both sheets, so at most one of them is open.
  const [open, setOpen] = useState<'range' | 'value'>();
  const readings = useReadings(sign, range);
  // Worked out again only when the rows change, not each time a sheet opens or closes. Before
  // anything is loaded there are no points, and the chart is left out.
  const points = useMemo(() => dayPoints(readings.rows ?? []), [readings.rows]);
  const { unit = '' } = sign;
  const { min_threshold: min, max_threshold: max } = sign.stat;
  // A threshold that isn't set leaves an empty entry, which `filter(Boolean)` drops before the
  // texts are joined.
  const thresholds = [
    min && `Min : ${measuredText(min, unit)}`,
    max && `Max : ${measuredText(max, unit)}`,
  ];
  const close = () => setOpen(undefined);

  // The chart's key is made of both days and the number of points: when one of them changes, React
  // mounts a new chart, and whatever state the old one held is gone. The placeholder shows while
  // the readings load. The range sheet gets the full `range` to display, but its edits are merged
  // into `picked`, which keeps an untouched end tied to today.
  return (
    <ScreenFrame style={styles.screen}>
      <PatientHeader
        of={{ planId: params.person_diseases_id, personId: sign.person_id }}
        title={sign.name}
      />
      <PagedList
        pages={readings}
        renderRow={({ created_at, value }) => (
          <ReadingRow
            time={created_at}
            text={measuredText(readingText(value), unit)}
            // The chart has only the last value of a day.
            alarm={alarmOf(value, sign.stat)}
          />
        )}
        emptyComponent={<TranslatedText tx="common.noData" style={styles.none} />}
        header={
          <>
            <View style={styles.card}>
              <Touchable onPress={() => setOpen('range')} style={styles.range}>
                <Day tx="HealthIndexReport.fromDate" day={range.Start} />
                <Day tx="HealthIndexReport.toDate" day={range.End} />
                <Image source={Images.APPOINMENTBARFOCUS} style={styles.icon} />
              </Touchable>
              {readings.isLoading ? <ChartPlace /> : null}
              {points.length > 0 ? (
                <LineChart
                  key={`${range.Start.toDateString()}${range.End.toDateString()}${points.length}`}
                  points={points}
                  unit={unit}
                  alarmAt={(value) => alarmAt(value, sign.stat)}
                />
              ) : null}
              {min || max ? (
                <Text style={styles.thresholds}>{thresholds.filter(Boolean).join('    ')}</Text>
              ) : null}
            </View>
            <TranslatedText role="heading" tx="HealthIndexReport.data" style={styles.title} />
          </>
        }
        contentStyle={styles.list}
      />
      <BottomBar>
        <IconTextButton icon={Images.PLUS} text="Thêm chỉ số" onPress={() => setOpen('value')} />
      </BottomBar>
      <ModalPickFromToDate
        visible={open === 'range'}
        onClose={close}
        currentPickDate={range}
        setCurrentPickDate={(edited) => setPicked({ ...picked, ...edited })}
      />
      <AddVitalSignValueModal visible={open === 'value'} item={sign} onClose={close} />
    </ScreenFrame>
  );
}

/**
 * `tx` is limited to the two captions in use, so a mistyped key fails to compile.
 */
type DayProps = { tx: 'HealthIndexReport.fromDate' | 'HealthIndexReport.toDate'; day: Date };

/**
 * One end of the range, caption above date. Both ends share the row's width equally through `flex:
 * 1`, and the icon keeps its own size beside them.
 */
const Day = ({ tx, day }: DayProps) => (
  <View style={styles.day}>
    <TranslatedText tx={tx} style={textStyles.quiet} />
    <Text style={textStyles.strong}>{localTime(day).format(DAY)}</Text>
  </View>
);

/**
 * Where a shared text style is spread, it comes first, so that the colour or margins after it take
 * precedence.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: getColor('screen-backround') },
  list: { padding: 16 },
  card: { backgroundColor: Colors.white, borderRadius: 16, gap: 8, padding: 12 },
  range: { alignItems: 'center', flexDirection: 'row', minHeight: 44 },
  day: { flex: 1, gap: 2 },
  icon: { height: 24, width: 24 },
  thresholds: { ...textStyles.quiet, color: Colors.gray_2, textAlign: 'center' },
  title: { ...textStyles.heading, marginBottom: 8, marginTop: 20 },
  none: { color: getColor('gray-text'), fontFamily: FontPicker.normal, textAlign: 'center' },
});
