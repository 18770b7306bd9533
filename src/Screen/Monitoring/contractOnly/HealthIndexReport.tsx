/*
 * Reports one vital sign of a patient over a span of days, as a line chart above the list of
 * readings. The route's params say whose sign and which days; if the patient or a day is missing,
 * an alert is shown and the list gets no pages. The chart's points are worked out from the rows
 * loaded so far, so chart and list share one source. A button at the bottom opens a dialog for
 * adding a value, which starts from the latest one known.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { localTime } from '../../../utils/dates';
import { showAlert } from '../../../utils/showAlert';
import { SHORT_DAY } from '../../../utils/timeFormats';
import type { MonitoringParams } from '../routes';
import { AddVitalSignValueModal } from '../vitals/AddVitalSignValueModal';
import { LineChart } from '../vitals/parts/LineChart';
import { ReadingRow } from '../vitals/parts/ReadingRow';
import { useReadings } from '../vitals/queries';
import { dayPoints, measuredText } from '../vitals/records';
import { OlderFrame } from './OlderFrame';
import { fivePoints, roundedText } from './records';

/**
 * The chart asks for an alarm test; this one marks no value. Being outside the component, it stays
 * the same function on each render.
 */
const noAlarm = () => undefined;

/** How a vital sign went between two days, in five points at most. */
export default function HealthIndexReport() {
  const t = useText();
  const { params } = useRoute<RouteProp<MonitoringParams, 'HealthIndexReport'>>();
  const { person_id, startDate, endDate, type: code, title, unit, healthProfileArray } = params;
  // Both days are needed: one alone still gives the alert about the time.
  const alertTime = startDate && endDate ? undefined : 'common.alertContent.alertTime';
  // Holds the key of the alert to show, or undefined when all is there. A missing patient goes
  // first, so with neither patient nor days only the patient's alert appears.
  const missing = person_id ? alertTime : 'common.alertContent.alertPatient';
  // Hooks can't be skipped, so this runs even when something is missing. An absent day then makes
  // an invalid `Date`, and the last argument is false in that case.
  const readings = useReadings(
    { person_id, code },
    { Start: new Date(startDate), End: new Date(endDate) },
    !missing,
  );
  // Recomputed only when the rows change, not when the dialog opens or closes. Before the rows
  // arrive there are no points, and the chart with its captions is left out.
  const points = useMemo(() => fivePoints(dayPoints(readings.rows ?? [])), [readings.rows]);
  const [isAdding, setAdding] = useState(false);
  // The sign's entry in the list that came with the route, found by its code. It may be missing;
  // then the dialog falls back on the route's unit and starts without a value.
  const index = healthProfileArray?.find((one) => one.code === code);
  // The route's value is only the start. A saved value replaces it, so opening the dialog again
  // offers the new one.
  const [latest, setLatest] = useState(index?.value);

  // An effect, so that the alert comes once after the first render and again only if `missing`
  // changes, not on every render.
  useEffect(() => {
    if (missing) showAlert(missing);
  }, [missing]);

  // An empty day gives the placeholder, so the heading can be drawn even while the alert about the
  // time is up.
  const shortDay = (day: string) => (day ? localTime(day).format(SHORT_DAY) : 'dd/mm/yy');
  const heading = `${t('HealthIndexReport.healthIndex')} ${title} ${t('HealthIndexReport.fromDate')}`;

  return (
    <OlderFrame title={title}>
      <PagedList
        pages={missing ? undefined : readings}
        header={
          <View style={styles.head}>
            <TranslatedText
              text={`${heading}\n${shortDay(startDate)} -${shortDay(endDate)}`}
              style={styles.title}
            />
            {points.length > 0 ? (
              <>
                <TranslatedText text={`(${unit})`} />
                <LineChart key={points.length} points={points} unit={unit} alarmAt={noAlarm} />
                <TranslatedText tx="HealthIndexReport.data" style={styles.title} />
              </>
            ) : null}
          </View>
        }
        renderRow={({ created_at, value }) => (
          <ReadingRow time={created_at} text={measuredText(roundedText(code, value), unit)} />
        )}
        emptyComponent={<TranslatedText tx="common.noData" style={styles.title} />}
        contentStyle={styles.list}
      />
      <BottomBar>
        <PrimaryButton tx="HealthIndexReport.addRecentData" onPress={() => setAdding(true)} />
      </BottomBar>
      <AddVitalSignValueModal
        isForNow
        visible={isAdding}
        item={{
          person_id,
          code,
          name: title,
          unit: index?.suffixes ?? unit,
          value: latest,
          stat: { min_threshold: null, max_threshold: null },
        }}
        onSaved={setLatest}
        onClose={() => setAdding(false)}
      />
    </OlderFrame>
  );
}

/**
 * `title` is also used for the empty list's text, so a change to it shows there as well as in the
 * header.
 */
const styles = StyleSheet.create({
  list: { padding: 10 },
  head: { alignItems: 'center', gap: 8 },
  title: { ...textStyles.heading, textAlign: 'center' },
});
