/*
 * Checks which texts count as codes and what they ask for, and how much of an identifier stays
 * visible at each length.
 */
import { maskZid, payloadOf } from './records';

/**
 * Without `data` the key is left out of the JSON altogether.
 */
const record = (data?: object) => JSON.stringify({ key: 'NavigateHealthRecord', data });

test.each([
  ['ZV0508', { doctor_code: 'ZV0508' }],
  ['123456', { doctor_code: '123456' }],
  ['1234567', undefined],
  ['null', undefined],
  ['https://example.com', undefined],
  ['{"person_id":7,"zid":"A","more":1}', { patient: { person_id: 7, zid: 'A', more: 1 } }],
  ['{"person_id":0}', undefined],
  [
    record({ person_diseases_id: '7001', person_id: 20001 }),
    { plan: { person_diseases_id: 7001 } },
  ],
  [record({ person_diseases_id: '7001&doctor_id=1' }), undefined],
  [record(), undefined],
])('what %s asks for', (text, payload) => {
  expect(payloadOf(text)).toEqual(payload);
});

// Eight digits leave 8 - 5 = 3 visible; the front gets the larger half: 12*****8.
test.each([
  [undefined, ''],
  ['ABCD', ''],
  ['ABCDE', '*****'],
  ['ABCDEF', 'A*****'],
  [12345678, '12*****8'],
  ['ABCDEFGHIJ', 'ABC*****IJ'],
  ['ABCDEFGHIJKL', 'ABCD*****JKL'],
])('hides the middle of %s', (zid, shown) => {
  expect(maskZid(zid)).toBe(shown);
});
