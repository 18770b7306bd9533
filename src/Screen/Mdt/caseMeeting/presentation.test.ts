/*
 * Checks how phones agree on one shown slide, first with the plain functions and then with the
 * hook on a faked socket. Each state carries a turn that grows with each change, and isLater
 * decides whether a heard state replaces the own one. The hook tests put their own room into
 * ic_socket and call onReady, which stands for a finished connection.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ic_socket } from '../../../platform/sockets/ic_socket';
import type { RoomWhisper } from '../../../platform/sockets/records';
import {
  type Change,
  firstPresentation,
  isLater,
  presentationAfter,
  slideBeside,
} from './presentation';
import { usePresentation } from './usePresentation';

// Offline for the whole file, so isInStep can become true only through what the socket's line
// reports.
jest.mock('@react-native-community/netinfo', () => ({
  useNetInfo: () => ({ isConnected: false, type: 'none' }),
}));
jest.mock('../../../session/useSession', () => ({ useSession: () => ({ userID: 1001 }) }));

/**
 * Pairs the whisper with the name of its change, to be spread as the last two arguments of
 * presentationAfter.
 */
const whisper = (more: RoomWhisper): [RoomWhisper, Change] => [more, 'changeSlideShow'];

test('two doctors who turn the slide at once end on the same case', () => {
  const shown = { ...firstPresentation, show_slide: true, showing_id: 1, turn: 4 };
  // Both start from turn 4 and reach 5 without having heard each other.
  const [anh, ha] = [
    { ...shown, showing_id: 2, turn: 5 },
    { ...shown, showing_id: 3, turn: 5 },
  ];
  // What a phone does with a whisper: work out the told state, and take it only if it is later
  // than its own.
  const settle = (own: typeof anh, heard: typeof anh) => {
    const told = presentationAfter(own, ...whisper(heard));
    return isLater(told, own) ? told : own;
  };
  // The turns are equal, so the count can't decide. Both phones still have to pick the same state:
  // one gives up case 2, the other keeps case 3.
  expect(settle(anh, ha)).toEqual(ha);
  expect(settle(ha, anh)).toEqual(ha);
});

test('an app that doesn’t count is followed in what it changes', () => {
  const shown = { ...firstPresentation, show_slide: true, showing_id: 1, turn: 4 };
  // This whisper has no turn, so it counts as one step after the own state: 4 becomes 5, and the
  // fields it leaves out stay as they were.
  const after = presentationAfter(shown, ...whisper({ id: 1002, showing_id: 7 }));
  expect(after).toEqual({ ...shown, showing_id: 7, turn: 5 });
  expect(isLater(after, shown)).toBe(true);
  // An unknown language is ignored and the current one stays.
  const strange = { id: 1, language: 'xx' };
  expect(presentationAfter(shown, strange, 'changePresentLanguage').language).toBe('vi');
});

test('who comes late sees what the others see, and they keep it', () => {
  const shown = { ...firstPresentation, show_slide: true, showing_id: 1, turn: 1 };
  // No change is named here, as a whole state is told. It works one way only: the newcomer takes
  // over turn 1, and the others don't fall back to his first state.
  expect(isLater(presentationAfter(firstPresentation, shown), firstPresentation)).toBe(true);
  expect(isLater(presentationAfter(shown, firstPresentation), shown)).toBe(false);
  expect(isLater(shown, firstPresentation)).toBe(true);
});

test('slides go from the title over the cases to the summary, and stay at both ends', () => {
  const cases = [{ id: 11 }, { id: 12 }];
  // Each row is what is shown, the step, and what should follow; null is the title and 'end' the
  // summary. Case 99 isn't in the list, and a step forward from it leads to the first case.
  const table = [
    [null, 1, 11],
    [null, -1, null],
    [11, -1, null],
    [11, 1, 12],
    [12, 1, 'end'],
    ['end', 1, 'end'],
    ['end', -1, 12],
    [99, 1, 11],
  ] as const;
  for (const [showing, step, next] of table) expect(slideBeside(showing, cases, step)).toBe(next);
  // Without cases the title and the summary are neighbours.
  expect(slideBeside(null, [], 1)).toBe('end');
  expect(slideBeside('end', [], -1)).toBe(null);
});

test('slides that are in step can be turned, also on a phone that calls itself offline', () => {
  jest.spyOn(ic_socket, 'initMDTSocketEvent').mockImplementation(async (_, onReady) => {
    // Reports an open line as soon as somebody follows it, with no network involved.
    const followLine = (onChange: (isOpen: boolean) => void) => onChange(true);
    ic_socket.room = { followLine, listenForWhisper() {}, whisper() {}, unbind() {} } as never;
    onReady?.();
  });
  const { result } = renderHook(() => usePresentation('hoi-chan', undefined, () => {}));
  expect(result.current.isInStep).toBe(true);
});

test('who decides on a case has the others read it, and turns no slide', () => {
  type Handler = (whisper: object) => void;
  const handlers: [string, Handler][] = [];
  jest.spyOn(ic_socket, 'initMDTSocketEvent').mockImplementation(async (_, onReady) => {
    ic_socket.room = {
      followLine() {},
      listenForWhisper: (name: string, handler: Handler) => handlers.push([name, handler]),
      // Hands a whisper back to the handlers of the same name, so the hook hears its own messages.
      // The list is copied first, so a handler added meanwhile waits for the next whisper.
      whisper: (name: string, payload: object) => {
        for (const [heard, handler] of [...handlers]) if (heard === name) handler(payload);
      },
      unbind() {},
    } as never;
    onReady?.();
  });
  const readCases = jest.fn();
  const { result } = renderHook(() => usePresentation('hoi-chan', undefined, readCases));
  const { shown } = result.current;
  act(() => {
    // Fifty decisions in one go may cause only one reading of the cases.
    for (const _ of Array(50)) result.current.tellDecision();
  });
  expect(readCases).toHaveBeenCalledTimes(1);
  // toBe compares the object itself: a decision mustn't even replace the state by an equal copy.
  expect(result.current.shown).toBe(shown);
});

test('who sends old states on and on doesn’t make the phones of all others answer each of them', () => {
  // Keeps one handler for each name; a later one would replace it.
  const handlers = new Map<string, (whisper: object) => void>();
  const answer = jest.fn();
  jest.spyOn(ic_socket, 'initMDTSocketEvent').mockImplementation(async (_, onReady) => {
    const listenForWhisper = handlers.set.bind(handlers);
    ic_socket.room = { followLine() {}, listenForWhisper, whisper: answer, unbind() {} } as never;
    onReady?.();
  });
  renderHook(() => usePresentation('hoi-chan', undefined, () => {}));
  const hear = (turn: number) => handlers.get('presentation')?.({ turn });
  act(() => {
    // Turn 9 is taken over first, which makes each following turn 1 an old state. The fifty old
    // ones together bring a single answer, and it carries turn 9, so the sender can catch up.
    hear(9);
    for (const _ of Array(50)) hear(1);
  });
  expect(answer).toHaveBeenCalledTimes(1);
  expect(answer).toHaveBeenCalledWith('presentation', expect.objectContaining({ turn: 9 }));
});
