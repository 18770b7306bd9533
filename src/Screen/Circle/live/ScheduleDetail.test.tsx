/*
 * Runs the pages of live sessions against faked requests: the way in, the schedule, the form and
 * what they show after a change. Time is the thread through much of it. Fake timers move the
 * phone's clock, and serverClock learns the server's time from a response header, so the two can
 * be set apart. The clock, the drafts and the list of steps outlive a single test, which is why
 * some tests reset them first or afterwards.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { serverClock } from '../../../utils/serverClock';
import { ComingSessions } from '../detail/parts/ComingSessions';
import CreateSchedule from './CreateSchedule';
import LiveStreamSchedule from './LiveStreamSchedule';
import ScheduleDetail from './ScheduleDetail';

jest.mock('../../../platform/permissions/callAccess', () => ({}));

/**
 * The async form lets promises settle between timers, and act lets React render what they bring.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

it('who waits for a session is let in within seconds of its begin, and until its end, without a tap', async () => {
  jest.useFakeTimers();
  await changeLanguage('en');
  // Began a minute ago and lasts 60, so by its times it can be joined during the whole test.
  const session = { id: 1, title: 'Asthma', schedule_date: Date.now() - 60_000, duration: 60 };
  const circle = { id: 2, name: 'Asthma', type: 2 };
  const getCircleDetail = jest.fn(async () => envelope({ ...circle, is_live_stream: 1 }));
  await openScreen(
    ScheduleDetail,
    { getCircleDetail, getCircleScheduleDetails: async () => envelope(session) },
    { circle_id: 2, schedule_id: 1 },
  );
  await pass(60_000);
  const join = () => screen.getByRole('button', { name: 'Join live session' });
  // The session's time alone isn't enough: with is_live_stream at 1 the button stays shut.
  expect(join()).toBeDisabled();

  getCircleDetail.mockResolvedValue(envelope({ ...circle, is_live_stream: 2 }));
  // The circle has to be read again within ten seconds while the doctor waits outside.
  await pass(10_000);
  expect(join()).toBeEnabled();
  getCircleDetail.mockResolvedValue(envelope({ ...circle, is_live_stream: 1 }));
  // Once he may enter, a slower pace is enough: the end of the stream has a minute to get through.
  await pass(60_000);
  expect(join()).toBeDisabled();

  // Each failure tells him that his connection is bad.
  getCircleDetail.mockClear().mockRejectedValue(refusal(422));
  // A read each ten seconds would make six calls in this minute, so at most two means that
  // failures slow the reading down.
  await pass(60_000);
  expect(getCircleDetail.mock.calls.length).toBeLessThanOrEqual(2);
});

it('a conference’s schedule says what is a draft, and what a session is about', async () => {
  await changeLanguage('en');
  const schedule_date = Date.now();
  // Status 1 is what the row shows as a draft.
  const session = { id: 1, title: 'Asthma', content: 'Use of inhalers', schedule_date, status: 1 };
  const requests = {
    getCircleDetail: async () => envelope({ id: 2 }),
    // This request answers with a list nested in data, so it is written out and not wrapped by
    // envelope.
    getListCircleSchedule: async () => ({ status: 200, data: { data: [session] } }),
  };
  await openScreen(LiveStreamSchedule, requests, { circle_id: 2, isConference: true });
  screen.getByText('Draft');
  screen.getByText('Use of inhalers');
});

describe('on a phone whose clock is an hour fast', () => {
  const HOUR = 3600_000;
  // Without a zone the string is read as local time, so this is midnight wherever the tests run.
  const midnight = new Date('2026-12-30T00:00:00').getTime();
  // The phone is set to time plus ahead, while the header tells serverClock the plain time. The
  // header has whole seconds only, so times given here should have no fraction of one.
  const setClock = (time: number, ahead: number) => {
    jest.useFakeTimers({ now: time + ahead });
    serverClock.hear({ headers: { date: new Date(time).toUTCString() } });
  };
  beforeEach(() => changeLanguage('en'));
  afterEach(() => {
    // Teaches serverClock that both clocks agree again, before real timers return; what it learned
    // would otherwise reach later tests.
    setClock(midnight, 0);
    jest.useRealTimers();
  });

  it.each([
    ['before midnight', -HOUR / 4, 'Tuesday 29/12'],
    ['past midnight', HOUR / 4, 'Wednesday 30/12'],
  ])('the schedule opens with the session that is running %s', async (_, time, day) => {
    // In the first case it is 23:45 on the 29th for the server but 00:45 on the 30th on the phone,
    // so trusting the phone would open the wrong day. In the second it is 00:15 and 01:15.
    setClock(midnight + time, HOUR);
    // Runs from 23:30 to 00:30 and so covers both moments.
    const session = { id: 1, title: 'Asthma', schedule_date: midnight - HOUR / 2, duration: 60 };
    // Begins at 23:00 on the 31st: in the same week, but on neither of the days opened here.
    const tomorrow = { ...session, id: 2, title: 'COPD', schedule_date: midnight + 47 * HOUR };
    const requests = {
      getCircleDetail: async () => envelope({ id: 2 }),
      getListCircleSchedule: async () => ({ status: 200, data: { data: [session, tomorrow] } }),
    };
    await openScreen(LiveStreamSchedule, requests, { circle_id: 2 });
    expect(screen.getByRole('radio', { name: day })).toBeChecked();
    screen.getByText('Asthma');
    expect(screen.queryByText('COPD')).toBeNull();
  });

  it('a new session begins now by the server’s clock', async () => {
    setClock(midnight, HOUR);
    const requests = { getCircleMembersList: async () => envelope([]) };
    await openScreen(CreateSchedule, requests, { circle_id: 2 });
    // The phone itself says 01:00.
    screen.getByRole('button', { name: /30-12-2026 00:00/ });
  });

  it.each([
    ['never arrived begins when the next one does', false],
    ['arrived without an answer is not planned twice', true],
  ])('a session whose first try %s', async (_, hasArrived) => {
    // Both cases use the same circle and so the same draft; entries left by the first must not
    // fill the second's form.
    drafts.forget();
    setClock(midnight, HOUR);
    // Plays the server's store. The list request hands out this very array, so a session kept by
    // the failed try can be found before the second.
    const stored: object[] = [];
    // What push returns is the new length, so the answer to a creation carries a number and not
    // the session.
    const create = (body: object) => stored.push({ ...body, id: 1, create_by_info: {} });
    const createCircleSchedule = jest.fn(async (body: object) => envelope(create(body)));
    // Holds for the first call only. The doctor sees the same failure in both cases; they differ
    // in whether the session was stored before it.
    createCircleSchedule.mockImplementationOnce(async (body) => {
      if (hasArrived) create(body);
      throw { message: 'Network Error' };
    });
    const requests = {
      createCircleSchedule,
      getCircleDetail: async () => envelope({ id: 2, seed_info: { id: 9, name: 'Minh Anh' } }),
      getCircleMembersList: async () => envelope([]),
      getListCircleSchedule: async () => ({ status: 200, data: { data: stored } }),
    };
    await openScreen(CreateSchedule, requests, { circle_id: 2 });
    fireEvent.changeText(screen.getByLabelText(/^Title/), 'Asthma');
    await press('button', /^Presenter/);
    await press('checkbox', /Minh Anh/);
    await press('button', 'Create');
    // Twenty minutes pass between the two tries.
    await pass(HOUR / 3);
    await press('button', 'Create');
    await pass(1000);
    expect(stored).toEqual([expect.objectContaining({ title: 'Asthma' })]);
    const { schedule_date } = stored[0] as { schedule_date: number };
    // If the first try was stored, its start at midnight stands, 0 minutes on. If not, the start
    // is taken at the second try, 20 minutes on, since none was chosen.
    expect(Math.round((schedule_date - midnight) / 60_000)).toBe(hasArrived ? 0 : 20);
  });
});

it('a doctor who was just taken out of the circle reads why he sees no sessions', async () => {
  await changeLanguage('en');
  const requests = {
    getCircleDetail: async () => envelope({ id: 2 }),
    // The refusal comes with status 200 and an error in the body, so the page can't go by the
    // status alone.
    getListCircleSchedule: async () => ({ status: 200, data: { error: 'not a member' } }),
    getMemberCircle: async () => envelope(null),
  };
  await openScreen(LiveStreamSchedule, requests, { circle_id: 2 });
  screen.getByText(/^You are no longer a member/);
});

/**
 * Two views of the same session, with separate requests behind them: its own page and the circle's
 * coming sessions.
 */
const Shown = () => (
  <>
    <ScheduleDetail />
    <ComingSessions circleId={2} isOwner={false} />
  </>
);
/** What shows a session, and above it the form that changes it */
const steps = [Shown, CreateSchedule];
/**
 * Each mount takes the next step once, through the initializer of useState, and keeps it over
 * later renders. When the steps run out, Shown is the default.
 */
const NextStep = () => {
  const [Screen = Shown] = useState(() => steps.shift());
  return <Screen />;
};

it('the form of a session closes only when the change can be seen wherever it stands', async () => {
  jest.useRealTimers();
  await changeLanguage('en');
  const speakers = [{ user_id: 9, user_speaker: { name: 'Minh Anh' } }];
  const planned = { circle_id: 2, schedule_date: Date.now(), duration: 60, status: 1 };
  const session = { id: 1, title: 'Asthma', ...planned, circle_schedule_speakers: speakers };
  const getCircleScheduleDetails = jest.fn(async () => envelope(session));
  const getListCircleSchedule = jest.fn(async () => ({ status: 200, data: { data: [session] } }));
  const changed = { ...session, title: 'COPD' };
  // Holds back the second reading of the session until the test lets it through.
  const read = Promise.withResolvers<void>();
  // The edit itself answers with the old title, so the new one can reach the pages only by reading
  // again.
  const editCircleSchedule = async () => {
    getCircleScheduleDetails.mockReturnValue(read.promise.then(() => envelope(changed)));
    getListCircleSchedule.mockResolvedValue({ status: 200, data: { data: [changed] } });
    return envelope(session);
  };
  const requests = { getCircleDetail: async () => envelope({ id: 2 }), getCircleScheduleDetails };
  const getCircleMembersList = async () => envelope([]);
  const { openAnew } = await openScreen(
    NextStep,
    { ...requests, getCircleMembersList, getListCircleSchedule, editCircleSchedule },
    { circle_id: 2, schedule_id: 1 },
  );
  expect(screen.getAllByText('Asthma')).toHaveLength(3);
  // Mounts NextStep a second time, which brings up the form over the pages.
  await openAnew();
  fireEvent.changeText(screen.getByDisplayValue('Asthma'), 'COPD');
  await press('button', 'Edit');
  // The change is stored, but the session's page hasn't read it yet, so the form must still be
  // open.
  screen.getByDisplayValue('COPD');
  await act(async () => read.resolve());
  // The form is gone, and the new title stands in the same three places as the old one did.
  expect(screen.getAllByText('COPD')).toHaveLength(3);
});

it('a session without a start doesn’t begin because its title is changed', async () => {
  await changeLanguage('en');
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const speakers = [{ user_id: 9, user_speaker: { name: 'Minh Anh' } }];
  // Has no schedule_date, while title, status and presenter are there, so only the start can stop
  // the saving.
  const session = { id: 5, title: 'Asthma', status: 1, circle_schedule_speakers: speakers };
  const editCircleSchedule = jest.fn();
  const getCircleScheduleDetails = async () => envelope(session);
  const getCircleMembersList = async () => envelope([]);
  await openScreen(
    CreateSchedule,
    { editCircleSchedule, getCircleScheduleDetails, getCircleMembersList },
    { circle_id: 2, schedule_id: 5 },
  );
  fireEvent.changeText(screen.getByDisplayValue('Asthma'), 'COPD');
  await press('button', 'Edit');
  // The first two arguments are the alert's title and message; the words may be in either.
  expect(alert.mock.lastCall?.slice(0, 2)).toContain('Please select a start date and time');
  expect(editCircleSchedule).not.toHaveBeenCalled();
});
