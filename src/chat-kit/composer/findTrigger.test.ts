/*
 * Checks which trigger is found at the caret, and how the chosen text is put in its place.
 */
import { findTrigger, replaceToken } from './findTrigger';

/** The caret stands at the bar. */
const at = (marked: string) => [marked.replace('|', ''), marked.indexOf('|')] as const;

test.each([
  ['Chào @ngoc|', 'mention', 'ngoc'],
  ['@ngọc l|an, xem giúp', 'mention', 'ngọc l'],
  ['@Lan @d|', 'mention', 'd'],
  ['@|', 'mention', ''],
  ['tuyệt :tim|', 'emoji', 'tim'],
  ['hẹn 10:30|', 'emoji', '30'],
  ['/gi|', 'command', 'gi'],
  ['/giphy mèo|', undefined, undefined],
  ['@Lan |', undefined, undefined],
  ['@Phạm Ngọc Lan|', undefined, undefined],
  ['Kết quả: t|', undefined, undefined],
  ['Kết quả|', undefined, undefined],
  ['|@lan', undefined, undefined],
])('%s asks for a %s', (marked, type, query) => {
  const trigger = findTrigger(...at(marked));
  expect([trigger?.type, trigger?.query]).toEqual([type, query]);
});

test('what is chosen takes the place of what was typed', () => {
  // The replacement brings its own blank, so the one behind the caret is dropped and "xem" follows
  // after a single blank.
  const [text, caret] = at('Nhờ @la| xem');
  const trigger = findTrigger(text, caret);
  expect(trigger && replaceToken(text, caret, trigger, '@Ngọc Lan')).toEqual({
    text: 'Nhờ @Ngọc Lan xem',
    caret: 'Nhờ @Ngọc Lan '.length,
  });
});
