import { readdirSync, readFileSync } from 'node:fs';
import { tidyFields } from './tidyFields';

const read = (answer: object) => JSON.parse(JSON.stringify(answer), tidyFields.parseReviver);

const RECORDS = `${__dirname}/records`;
const records = readdirSync(RECORDS).map((file) => readFileSync(`${RECORDS}/${file}`, 'utf8'));

/** The names of all fields whose type begins like this */
const fieldsOf = (type: string) => {
  const field = new RegExp(`(?<=^ *|[{;] )(\\w+)\\??: (?:${type})(?=[; ])`, 'gm');
  return records.flatMap((text) => [...text.matchAll(field)].map(([, name = '']) => name));
};

it('reads each number of the records as one, also where a database writes it as a text', () => {
  const texts = new Set(fieldsOf("string|'.*?'|unknown|GivenId"));
  const numbers = fieldsOf('-?\\d+|number|Id|Milliseconds|Dong').filter((name) => !texts.has(name));
  expect(numbers.length).toBeGreaterThan(100);
  const written = Object.fromEntries(numbers.map((name) => [name, '7']));
  expect(read(written)).toEqual(Object.fromEntries(numbers.map((name) => [name, 7])));
});

it('leaves texts alone that only look like numbers', () => {
  const answer = {
    code: '402',
    value: '97',
    phone: '0912345678',
    test_value: '7.200',
    lower_threshold: '4.000',
    id: '007',
    room_id: '640000000000000000000001',
    start_time: '2026-12-26 08:00',
    status: 'success',
  };
  expect(read(answer)).toEqual(answer);
  expect(read({ price: '150000.00', min_threshold: '3.900', gender: '2' })).toEqual({
    price: 150_000,
    min_threshold: 3.9,
    gender: 2,
  });
});
