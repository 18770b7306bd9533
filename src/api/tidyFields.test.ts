/*
 * Runs small answers through JSON with `tidyFields.parseReviver` and compares what comes out.
 * `read` writes the object as JSON first, so the reviver meets the values as it would in a real
 * answer, the innermost before what holds them. A field for which it returns undefined is missing
 * from the result. The tests cover what is changed or dropped, and also what has to stay as it
 * came.
 */
import { tidyFields } from './tidyFields';

const read = (answer: object) => JSON.parse(JSON.stringify(answer), tidyFields.parseReviver);

it('reads the numbers of the records as such, also where a database writes them as texts', () => {
  const written = { id: '7', price: '7', gender: '1', lang: '2', payment_method: '3', wsID: '301' };
  const numbers = { id: 7, price: 7, gender: 1, lang: 2, payment_method: 3, wsID: 301 };
  expect(read(written)).toEqual(numbers);
});

it('reads a yes as the 1 that the records have', () => {
  // `edited` stays true, since the name of a field decides whether its value is turned into a
  // number.
  const written = { is_monitor: true, doctor_read: false, edited: true };
  expect(read(written)).toEqual({ is_monitor: 1, doctor_read: 0, edited: true });
});

it('has no time where a service writes one that was never set', () => {
  // `updated_at` has a time of day other than midnight, so the date alone must be enough to tell
  // that a time is unset.
  const unset = {
    created_at: '0001-01-01T00:00:00Z',
    updated_at: '0001-01-01T07:06:30+07:06',
    date_out_actual: '0000-00-00 00:00:00',
    birthday: '0000-00-00',
  };
  expect(read({ ...unset, added_at: '2026-12-26 08:00:00' })).toEqual({
    added_at: '2026-12-26 08:00:00',
  });
});

it('has nobody where a service writes a person of zeros', () => {
  const nobody = { id: 0, name: '', created_at: '0001-01-01T00:00:00Z' };
  const comment = { person: { id: 7, name: '' }, stat: { min_threshold: 0 }, data: {} };
  // The unset `created_at` inside `doctor` is dropped first. Otherwise its text would make the
  // doctor count as somebody. `stat` and `data` are just as empty but stay, as their names don't
  // stand for a person.
  const written = { ...comment, doctor: { ...nobody, user: nobody }, sign_by_user: {} };
  expect(read(written)).toEqual(comment);
});

it('reads a measurement as the text that the records have', () => {
  const written = { value: 98, person_symptom_value: [{ has_symptom: 1 }] };
  expect(read(written)).toEqual({ ...written, value: '98' });
});

it('hands on each text as it is stored, since a form sends it back', () => {
  const written = {
    name: 'Hoa\u200f ',
    address: '12 Lê Lợi\u05c3\n\nTầng 3',
    note: '\n'.repeat(50),
  };
  expect(read(written)).toEqual(written);
});

it('leaves texts alone that only look like numbers', () => {
  // `id` has zeros in front and `room_id` more than 15 digits, so NUMBER takes neither. '402'
  // would fit, and stays a text because of its field's name.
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
