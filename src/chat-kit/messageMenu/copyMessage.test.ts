/*
 * Checks the string that reaches the clipboard handler when `copyMessage` is given links and bold
 * text.
 */
import { registerNativeHandlers } from '../base/nativeHandlers';
import { copyMessage } from './copyMessage';

// `3,5` is no address, so its brackets stay while the bold marks go.
it.each([
  ['Theo [phác đồ](https://byt.test/a_b_c) nhé', 'Theo phác đồ (https://byt.test/a_b_c) nhé'],
  ['[https://byt.test](https://byt.test)', 'https://byt.test'],
  ['[K](3,5), **ngừng** kali', '[K](3,5), ngừng kali'],
])('copies %j with the address of each link', (text, copied) => {
  const setClipboardString = jest.fn();
  registerNativeHandlers({ setClipboardString });
  copyMessage(text);
  expect(setClipboardString).toHaveBeenCalledWith(copied);
});
