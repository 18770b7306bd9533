/*
 * Checks how a lazily loaded part recovers when its code doesn't come or its drawing throws. The
 * tests hand `lazyPart` a mock `load`, let the promises settle inside `act`, and then compare the
 * texts on the screen and the number of loads. `Failed` shows the message of the error and calls
 * `onReload` when pressed, so a press on that text stands for the doctor's retry.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { renewApp } from '../../navigation/renewApp';
import { newVersion } from '../../platform/tabs/newVersion';
import { tellLineIsOpen } from '../../utils/tellLineIsOpen';
import { type FailureProps, lazyPart } from './lazyPart';
import { useLoadedAhead } from './useLoadedAhead';

// A bare mock, so that a test can tell a renewed app from a repeated load.
jest.mock('../../navigation/renewApp', () => ({ renewApp: jest.fn() }));

const Failed = ({ error, onReload }: FailureProps) => (
  <Text onPress={onReload}>{`failed: ${(error as Error).message}`}</Text>
);

const open = async (Part: ComponentType) => {
  // React logs errors that a boundary catches; these are expected, so they stay out of the test
  // output.
  jest.spyOn(console, 'error').mockReturnValue();
  render(
    <>
      <Text>neighbour</Text>
      <Part />
    </>,
  );
  // The empty async `act` lets the rejected or resolved `load`, and the drawing that follows it,
  // finish before the test looks at the screen.
  await act(async () => {});
};

const press = (label: string) => act(async () => void fireEvent.press(screen.getByText(label)));

afterEach(() => jest.restoreAllMocks());

test('a part whose code doesn’t come is asked for again, by a touch and at the next opening', async () => {
  const load = jest.fn().mockRejectedValue(new Error('chunk 7'));
  const Part = lazyPart(load, Failed);
  await open(Part);
  expect(load).toHaveBeenCalledTimes(1);
  await press('failed: Network Error');
  expect(load).toHaveBeenCalledTimes(2);
  // Both loads so far have failed, and after each the part got a fresh `lazy` import. That is why
  // mounting it anew asks `load` again instead of repeating the remembered failure.
  screen.unmount();
  load.mockResolvedValue({ default: () => <Text>part</Text> });
  await open(Part);
  screen.getByText('part');
});

test.each([
  ['the phone says so', false, () => onlineManager.setOnline(true)],
  ['a socket is back, where the phone hadn’t noticed the outage', true, tellLineIsOpen],
])(
  'a part whose code doesn’t come without a network comes by itself once %s',
  async (_, isOnline, tell) => {
    // The first call fails and later ones succeed, so the part can appear only through a second
    // load, here without any press.
    const load = jest.fn().mockRejectedValueOnce(new Error('chunk 7'));
    load.mockResolvedValue({ default: () => <Text>part</Text> });
    onlineManager.setOnline(isOnline);
    await open(lazyPart(load, Failed));
    screen.getByText('failed: Network Error');
    await act(async () => tell());
    screen.getByText('part');
    expect(renewApp).not.toHaveBeenCalled();
  },
);

test('a part that only the former version has leads to the new one', async () => {
  jest.spyOn(newVersion, 'isThere').mockResolvedValue(true);
  const load = jest.fn().mockRejectedValue(new Error('chunk 7'));
  await open(lazyPart(load, Failed));
  await press('failed: Another version');
  // Pressing an outdated part renews the app and leaves `load` alone, so its count stays at 1.
  expect(load).toHaveBeenCalledTimes(1);
  expect(renewApp).toHaveBeenCalledTimes(1);
});

test('a part that breaks leaves the rest of the app as it is', async () => {
  const draw = jest.fn().mockImplementation(() => {
    throw new Error('no params');
  });
  // Here the code arrives and the drawing throws, so the error keeps its own message. `draw`
  // throws until it is given another implementation, because React may try a component again
  // before it gives up.
  await open(lazyPart(async () => ({ default: draw }), Failed));
  screen.getByText('neighbour');
  draw.mockImplementation(() => <Text>part</Text>);
  await press('failed: no params');
  screen.getByText('part');
});

test('what was loaded ahead is drawn at once, also if it came only after the network was back', async () => {
  jest.useFakeTimers();
  const code = { default: () => <Text>part</Text> };
  const load = jest.fn().mockRejectedValueOnce(new Error('chunk 7')).mockResolvedValue(code);
  const pass = () => act(async () => jest.runAllTimers());
  const Part = lazyPart(load, Failed);
  // Made outside the hook's callback: a new array on each render would restart the loading.
  const parts = [Part];
  renderHook(() => useLoadedAhead(parts));
  expect(load).not.toHaveBeenCalled();
  await pass();
  await act(async () => onlineManager.setOnline(false));
  await pass();
  expect(load).toHaveBeenCalledTimes(1);
  await act(async () => onlineManager.setOnline(true));
  await pass();
  expect(load).toHaveBeenCalledTimes(2);
  // `load` succeeded ahead of time, so the text is there right after `render`, with no `act` to
  // wait for a promise, and the count stays at 2.
  render(<Part />);
  screen.getByText('part');
  expect(load).toHaveBeenCalledTimes(2);
});

test('what a part is about can be read while its code is on the way', async () => {
  const say = (from: string) => (props: { text: string }) => (
    <Text>{`${from}: ${props.text}`}</Text>
  );
  const Part = lazyPart(async () => ({ default: say('drawn') }), Failed, say('plain'));
  render(<Part text="Kali 3,3" />);
  screen.getByText('plain: Kali 3,3');
  await act(async () => {});
  screen.getByText('drawn: Kali 3,3');
});
