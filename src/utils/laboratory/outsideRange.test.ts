import { outsideRange } from './outsideRange';

it.each([
  // [what it shows, value, lower limit, upper limit, side]
  ['creatine kinase beside three decimals', 5600, '30.000', '200.000', 'high'],
  ['a point', '3.1', '3.9', '5.5', 'low'],
  ['a comma', '5,2', '3,9', '5,1', 'high'],
  ['both', '5,200', '3.9', '5.5', undefined],
  ['a limit itself', 5.5, 3.9, 5.5, undefined],
  ['nothing', 0, 3.9, 5.5, 'low'],
  ['below zero', '-3.5', '-2', '2', 'low'],
  ['a unit', '7,2 mmol/L', '3.9 mmol/L', '6.1 mmol/L', 'high'],
  ['grouped thousands', '1.250.000', '150000', '400000', 'high'],
  ['thousands in all', '250,000,000', '1,000,000', '400,000,000', undefined],
  ['thousands with decimals', '1,250.5', '700', '1.600,0', undefined],
  ['less than can be measured', '<0.01', '0.27', '4.2', undefined],
  ['more than can be measured', '> 33.3', '3.9', '6.1', undefined],
  ['a word', 'âm tính', '3.9', '5.5', undefined],
  ['no value', null, '3.9', '5.5', undefined],
  ['no lower limit', '7.1', null, '5.2', 'high'],
  ['no upper limit', '7.1', '5.2', '', undefined],
  ['no limits', '7.1', undefined, '', undefined],
])('%s: %p between %p and %p is %p', (_, value, low, high, side) => {
  expect(outsideRange({ value, low, high })).toBe(side);
});
