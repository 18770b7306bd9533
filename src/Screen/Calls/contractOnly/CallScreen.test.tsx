/*
 * Checks which status, buttons and switches the screen offers for each kind of call, then runs a
 * whole talk on fake time. The second test plays the owner: it keeps the start and stop functions
 * that the screen registers and calls them itself.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../../testing/openScreen';
import CallScreen, { type CallScreenProps } from './CallScreen';

const draw = (props: CallScreenProps) => openScreen(() => <CallScreen {...props} />, {});
const names = (role: 'button' | 'switch') =>
  screen.queryAllByRole(role).map((element) => element.props.accessibilityLabel);

it.each<[string, CallScreenProps, string, buttons: string[], switches: string[]]>([
  ['opened as a route', {}, 'Cuộc gọi đến', [], []],
  ['coming in', { callAction: 'answer_call' }, 'Cuộc gọi đến', ['Kết thúc', 'Nghe'], []],
  ['going out', { callAction: 'make_call' }, 'Đang chờ', ['Kết thúc'], ['Loa', 'Micro']],
  [
    'on video',
    { isAnswered: true, isVideoCall: true },
    'Đang gọi',
    ['Kết thúc'],
    ['Camera', 'Micro'],
  ],
])('offers what a call needs that is %s', async (_, props, status, buttons, switches) => {
  await draw(props);
  expect(screen.getByText(status)).toBeVisible();
  // The order counts too, since both lists follow the order on the screen.
  expect([names('button'), names('switch')]).toEqual([buttons, switches]);
});

it('counts the time of a talk from its start to its stop, and hands each button back', async () => {
  jest.useFakeTimers();
  const timer: { start?: () => void; stop?: () => void } = {};
  const endButtonHandler = jest.fn();
  await draw({
    isAnswered: true,
    endButtonHandler,
    // The timer hands over its start function when it mounts, so timer.start is set once draw is
    // done.
    registerTimerCallback: (start) => Object.assign(timer, { start }),
    registerTimerStopCallback: (stop) => Object.assign(timer, { stop }),
  });
  // The second start begins anew.
  for (const [seconds, text] of [
    [5, '00:05'],
    [123, '02:03'],
  ] as const) {
    await act(async () => timer.start?.());
    // The first tick comes two seconds after the start, hence the extra second: 6 seconds give 5
    // ticks, and 124 give 123, which is 02:03.
    await act(async () => jest.advanceTimersByTime((seconds + 1) * 1000));
    expect(screen.getByText(text)).toBeVisible();
  }
  await act(async () => timer.stop?.());
  expect(screen.getByText('00:00')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Kết thúc' }));
  expect(endButtonHandler).toHaveBeenCalledTimes(1);
});
