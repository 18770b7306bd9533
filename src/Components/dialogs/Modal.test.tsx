/*
 * Plays the phone's part for sheets that follow each other or lie on each other, and for pickers,
 * and checks that each waits until the one before has gone. The mocked native modal records its
 * latest props under its label. `shown` reads from them what is visible, and `hasClosed` calls the
 * recorded `onDismiss`, as the phone would after closing. Time is faked, so timers run on only
 * through `pass`.
 */
import { act, render } from '@testing-library/react-native';
import type { ModalProps } from 'react-native';
import { openOverApp } from '../../utils/layers';
import { Modal } from './Modal';

/** What the phone was told last, by the sheet's name */
const mockPhone = new Map<string, ModalProps>();

jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  // Children are drawn only while their sheet is visible, so "wheel" tells nothing before "form"
  // is open.
  default: (props: ModalProps) => {
    mockPhone.set(props['aria-label'] ?? '', props);
    return props.visible ? props.children : null;
  },
}));

const shown = () => [...mockPhone].filter(([, { visible }]) => visible).map(([name]) => name);
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
const hasClosed = (name: string) => act(async () => mockPhone.get(name)?.onDismiss?.());

const Sheets = ({ open }: { open?: 'menu' | 'form' | 'wheel' }) => (
  <>
    <Modal label="form" visible={open === 'form' || open === 'wheel'}>
      <Modal label="wheel" visible={open === 'wheel'} />
    </Modal>
    <Modal label="menu" visible={open === 'menu'} />
  </>
);

beforeEach(() => jest.useFakeTimers());

it('opens on an iPhone what follows once the one before has closed, pickers too', async () => {
  const { rerender } = render(<Sheets open="menu" />);
  expect(shown()).toEqual(['menu']);
  rerender(<Sheets open="form" />);
  expect(shown()).toEqual([]);
  await hasClosed('menu');
  expect(shown()).toEqual(['form']);
  rerender(<Sheets open="wheel" />);
  expect(shown()).toEqual(['form', 'wheel']);

  const pick = jest.fn().mockResolvedValue('photo');
  rerender(<Sheets />);
  const picked = openOverApp(pick);
  await pass(10);
  // Both were told to close at once, but "form" stays until "wheel", which lies on it, has gone.
  expect(shown()).toEqual(['form']);
  await hasClosed('wheel');
  expect(shown()).toEqual([]);
  expect(pick).not.toHaveBeenCalled();
  await hasClosed('form');
  expect(await picked).toBe('photo');
  rerender(<Sheets open="menu" />);
  // No `onDismiss` comes for a picker, so the menu has to wait for the time to pass.
  expect(shown()).toEqual([]);
  await pass(500);
  expect(shown()).toEqual(['menu']);
});

it('opens a picker once the one before has gone, after a double tap', async () => {
  const picking = Promise.withResolvers<string>();
  const pick = jest.fn().mockReturnValue(picking.promise);
  const first = openOverApp(pick);
  await pass(10);
  const second = openOverApp(pick);
  await pass(10);
  expect(pick).toHaveBeenCalledTimes(1);
  picking.resolve('photo');
  // Fake time moves on before promise callbacks run, so this empty round lets the first result be
  // heard before the 500 ms are spent.
  await pass(0);
  await pass(500);
  expect(pick).toHaveBeenCalledTimes(2);
  expect([await first, await second]).toEqual(['photo', 'photo']);
  // Until the second has gone, too
  await pass(500);
});
