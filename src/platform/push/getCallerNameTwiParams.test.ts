/*
 * Feeds the parser form-encoded and broken parameters; whatever holds no readable name must give
 * "" and not throw.
 */
import { getCallerNameTwiParams } from './getCallerNameTwiParams';

/** The call service sends them as a form does. */
const params = (values: object) => String(new URLSearchParams({ params: JSON.stringify(values) }));

// URLSearchParams writes spaces as `+`, so the first case also checks their return. `%E1%` makes
// decodeURI throw.
test.each([
  ['a name', params({ zevaCallerName: 'Nguyễn Minh Anh', options: '{}' }), 'Nguyễn Minh Anh'],
  ['no name', params({ options: '{}' }), ''],
  ['a name that is no text', params({ zevaCallerName: { a: 1 } }), ''],
  ['no JSON', 'params=hello', ''],
  ['broken escapes', 'params=%E1%', ''],
  ['nothing', undefined, ''],
])('%s', (_, twiParams, name) => {
  expect(getCallerNameTwiParams(twiParams)).toBe(name);
});
