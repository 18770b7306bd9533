/*
 * Shows one week's strip of days and, below it, the sessions of the chosen day. The chosen day
 * sets the start of the query, and the strip's marks and the list both come from that one answer
 * by way of sessionsOn. A row opens the session's own page; its second button opens SessionMenu
 * for a circle, or calls offerSession for a conference. The page itself holds which dialog is open
 * and whether a change is under way.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text } from 'react-native';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import type { Id } from '../../../api/records/values';
import { DateTimeDialog } from '../../../Components/dialogs/DateTimeDialog';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { pluralOf } from '../../../utils/counts';
import { localTime } from '../../../utils/dates';
import { FontPicker } from '../../../utils/FontPicker';
import { useTimePassing } from '../../../utils/useTimePassing';
import { startOfWeek } from '../../../utils/week';
import { offerSession } from '../../Conference/shared/offerSession';
import { useCircleRights } from '../queries';
import type { CircleParams } from '../routes';
import { ScheduleEmpty } from '../shared/ScheduleEmpty';
import { SessionMenu } from './parts/SessionMenu';
import { SessionRow } from './parts/SessionRow';
import { WeekStrip } from './parts/WeekStrip';
import { useSessionsFrom } from './queries';
import { isOnDay, presentTime } from './records';
import { useSessionChanges } from './useSessionChanges';

/** The live sessions of a circle, or of a conference room, day by day. */
export default function LiveStreamSchedule() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<CircleParams, 'LiveStreamSchedule'>>();
  const { circle_id, isConference = false, fromDate } = params;
  // Undefined stands for today. The default is worked out at each render, so an untouched page
  // moves on to the next day after midnight, while a day from fromDate or from a tap stays put.
  const [day = presentTime(), setDay] = useState(() =>
    fromDate ? localTime(fromDate) : undefined,
  );
  const [isChoosing, setChoosing] = useState(false);
  const [menuOf, setMenuOf] = useState<CircleSchedule>();
  // Brings the renders in which presentTime and the rows are worked out anew; without it an open
  // page would keep its old day.
  useTimePassing('minute');
  // Sunday's may run into Monday.
  const since = startOfWeek(day).subtract(1, 'day');
  // For Wednesday 30/12/2026 the week starts on Monday 28/12, so the query begins with Sunday
  // 27/12. Each day of that week gives the same start, and a tap within the week asks for nothing
  // else.
  const query = useSessionsFrom(circle_id, since.valueOf(), isConference);
  // Rights that are not known yet count as not being the owner.
  const isOwner = !!useCircleRights(circle_id)?.isOwner;
  const refetch = () => query.refetch();
  // Held by the page and not by the menu, so that the overlay still shows a running change after
  // the menu has closed.
  const changes = useSessionChanges();
  // A session can count for two days: one that starts at 23:30 and lasts 60 minutes is listed
  // before midnight and after it. Until there is data, no day has sessions.
  const sessionsOn = (date: typeof day) =>
    (query.data ?? []).filter((session) => isOnDay(session, date));
  const sessions = sessionsOn(day);

  // The two kinds of session have pages of their own, and the conference's gets no circle_id.
  const open = (schedule_id: Id) => {
    if (isConference) navigate('ConferenceScheduleDetail', { schedule_id });
    else navigate('ScheduleDetail', { schedule_id, circle_id });
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showBorder={false}
        title={t(isConference ? 'VideoConference.liveSchedule' : 'circle.liveSchedule')}
      />
      <WeekStrip
        day={day}
        onChoose={setDay}
        onMonth={() => setChoosing(true)}
        hasSession={(date) => sessionsOn(date).length > 0}
      />
      <ScrollView
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => void refetch()} />}
        contentContainerStyle={styles.page}
      >
        <Loaded isPart query={query}>
          {() =>
            sessions.length ? (
              <>
                <DayCount count={sessions.length} isConference={isConference} />
                {sessions.map((session) => (
                  <SessionRow
                    key={session.id}
                    session={session}
                    isConference={isConference}
                    onPress={() => open(session.id)}
                    onMore={() => (isConference ? void offerSession(session) : setMenuOf(session))}
                  />
                ))}
              </>
            ) : (
              <ScheduleEmpty hasPicture />
            )
          }
        </Loaded>
      </ScrollView>
      {isChoosing ? (
        <DateTimeDialog
          mode="date"
          title={t('circle.startDateTime')}
          value={day.toDate()}
          onClose={() => setChoosing(false)}
          onConfirm={(date) => {
            setChoosing(false);
            // From here on the day is fixed, and the page no longer follows the present date.
            setDay(localTime(date));
          }}
        />
      ) : null}
      {menuOf ? (
        <SessionMenu
          session={menuOf}
          isOwn={isOwner}
          changes={changes}
          onClose={() => setMenuOf(undefined)}
        />
      ) : null}
      {changes.isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * The sentence comes in three translated pieces, so that the number and its noun can stand in bold
 * between the other two.
 */
const DayCount = ({ count, isConference }: { count: number; isConference: boolean }) => {
  const t = useText();
  const key = isConference ? 'VideoConference.scheduleDay2' : 'circle.scheduleDay2';
  // The noun depends on the count, so pluralOf picks its form.
  const kind = t(key, pluralOf(count));
  // The first piece is trimmed and then given one space, so a blank at the end of a translation
  // doesn't double the gap.
  return (
    <Text style={styles.count}>
      {`${t('circle.scheduleDay1').trim()} `}
      <Text style={styles.number}>{`${count} ${kind}`}</Text>
      {` ${t('circle.scheduleDay3')}`}
    </Text>
  );
};

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 32 },
  count: { ...textStyles.quiet, marginBottom: 12 },
  number: { color: Colors.blue_primary, fontFamily: FontPicker.bold },
});
