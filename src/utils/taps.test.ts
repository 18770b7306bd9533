import { taps } from './taps';

type Thing = { parentElement: Thing | null };
const thing = (parentElement: Thing | null = null): Thing => ({ parentElement });

const sheet = thing();
const button = thing(sheet);
const [words, picture] = [thing(button), thing(thing(button))];
const dialog = thing(thing(thing(thing(sheet))));
const confirm = thing(dialog);

afterEach(taps.forget);

it.each([
  ['on the same button, beside its words', words, picture, 10, 150, false],
  ['on the next button of the sheet', button, thing(sheet), 30, 150, false],
  ['on what has opened under the finger', button, confirm, 10, 150, true],
  ['on what has opened, by a doctor who has read it', button, confirm, 10, 550, false],
  ['on what has opened, elsewhere', button, confirm, 60, 150, false],
])('a second tap %s', (_, first, second, way, pause, isStray) => {
  expect(taps.isStray({ target: first, x: 100, y: 100, time: 1000 })).toBe(false);
  expect(taps.isStray({ target: second, x: 100, y: 100 + way, time: 1000 + pause })).toBe(isStray);
});

it('goes on not to count for who taps on and on, until he pauses', () => {
  const tap = (target: Thing, time: number) => taps.isStray({ target, x: 0, y: 0, time });
  const answers = [tap(button, 0), tap(confirm, 200), tap(confirm, 600), tap(confirm, 1200)];
  expect(answers).toEqual([false, true, true, false]);
});
