/*
 * Checks how a doctor's changes are merged with what others have saved: lists item by item, texts
 * as a whole, and again after a save whose answer was lost.
 */
import { addArrived, mergeChanges } from './formChanges';

const [one, two, three] = [{ id: 1 }, { id: 2 }, { id: 3 }];

// Items count as equal by `id`, so the added name is no change by others. In the second case `one`
// was removed and `three` came from others, which leaves `two` and `three`.
test.each([
  ['an order is kept', [one, two], [two, one], [{ id: 1, name: 'Hoa' }, two], [two, one]],
  ['others’ additions stay', [one, two], [two], [one, two, three], [two, three]],
  ['a list emptied on purpose stays empty', [one], [], [{ id: 1, name: 'Hoa' }], []],
])('%s', (_, base, mine, theirs, merged) => {
  const result = mergeChanges({ list: theirs }, { mine: { list: mine }, base: { list: base } });
  expect(result).toEqual({ merged: { list: merged }, conflicts: [] });
});

test.each([
  ['lost only blanks', { text: 'Pain ' }, { text: 'Pain' }, []],
  ['came in a browser’s form', { text: 'Pain\nItching' }, { text: 'Pain\r\nItching' }, []],
  ['was changed by others, too', { text: 'Pain' }, { text: 'Itching' }, ['answer']],
])('an answer that %s', (_, mine, theirs, conflicts) => {
  const changes = { mine: { answer: mine }, base: { answer: { text: '' } } };
  expect(mergeChanges({ answer: theirs }, changes).conflicts).toEqual(conflicts);
});

// The record already has `two` from the lost save, so that becomes the new base. Against it, the
// form's list lacks `two`, which counts as a removal.
test('what is taken out of a list after a lost answer goes, and others’ additions stay', () => {
  const sent = { mine: { list: [one, two] }, base: { list: [one] } };
  const values = { list: [one] };
  const theirs = { list: [one, three, two] };
  const changes = addArrived({ mine: {}, base: {} }, values, theirs, [sent]);
  expect(mergeChanges(theirs, changes).merged).toEqual({ list: [one, three] });
});
