import { outsideRange } from './outsideRange';

type Case = [
  value: string | number,
  low: string | number | null,
  high: string | number | null,
  side?: string,
  unit?: string,
];

const cases: Record<string, Case[]> = {
  'plain numbers': [
    ['3.1', '3.9', '5.5', 'low'],
    ['4.0', '3.9', '5.5'],
    ['5,2', '3,9', '5,1', 'high'],
    ['5,2', '5', '5,3'],
    [3, 3.5, 5, 'low'],
    [1.985, 2, 3, 'low'],
    [3, 2.105, 2.575, 'high'],
    ['.01', '.27', '4.2', 'low'],
    ['0.125', '0.01', '0.04', 'high'],
    ['−3.5', '-2', '2', 'low'],
    ['1.2E+03', '30', '400', 'high'],
    ['1e-05', '0.27', '4.2', 'low'],
  ],
  'the decimals of a database': [
    ['25', '3.900', '6.100', 'high'],
    ['25.000', '3.900', '6.100', 'high'],
    ['25,000', '3.9', '6.1', 'high'],
    ['5,200', '3.9', '5.5'],
    ['5.200', '3,9', '5,5'],
    ['2,450', '3,5', '5,1', 'low'],
    ['6', '3.500', '5.100', 'high'],
    ['4', '3.500', '5.100'],
    ['12.45', '0.270', '4.200', 'high'],
    ['1.035', '1.005', '1.030', 'high'],
    ['180', null, '5.000', 'high', 'mg/L'],
    ['1200', '53.000', '106.000', 'high', 'µmol/L'],
    ['5600', '5.000', '40.000', 'high', 'U/L'],
    ['4000', '', '< 7.000', 'high'],
    ['850.000', '5320', '12920', 'low', 'U/L'],
    ['850.000', '500', '1500', undefined, '/µL'],
    ['1200.500', '53.000', '106.000', 'high'],
  ],
  thousands: [
    ['7200', '4.000', '10.000', undefined, '/mm<sup>3</sup>'],
    ['1.200', '4000', '10000', 'low', 'TB/µL'],
    ['1200', '4.000', '10.000', 'low'],
    ['250000', '150.000', '400.000'],
    ['250.000', '150000', '400000'],
    ['250.000', '150.000', '400.000'],
    ['250.000', '150.000', '1.000.000'],
    ['1.250.000', '150.000', '400.000', 'high'],
    ['1.250.000 /µL', '150.000 - 400.000', '', 'high'],
    ['1 250 000', '150 000', '400 000', 'high'],
    ['1,250.5', '700', '1,600.0'],
    ['1.250,5', '100', '400', 'high'],
    ['1015', '1.005', '1.030'],
    // Counted in billions per litre beside limits per microlitre
    ['250', '150.000', '400.000'],
    ['1250', '150.000', '400.000', 'high', 'G/L'],
    ['1250', '150.000', '400.000', 'high', '10<sup>3</sup>/µL'],
    ['1250', '150.000', '400.000', 'high', 'K/µL'],
    ['120', '4.000', '10.000', 'high'],
  ],
  units: [
    ['5.6 mmol/L', '3.9', '5.5', 'high'],
    ['6.8mmol/L', '3.5', '5.1', 'high'],
    ['<b>6,8</b>', '3,5', '5,1', 'high'],
    ['12,5 10⁹/L', '4,0', '10,0', 'high'],
    ['12.5x10^9/L', '4.0', '10.0', 'high'],
    ['3.1 × 10^9/L', '4.0', '10.0', 'low'],
    ['7.2 × 10<sup>9</sup>/L', '4.0', '10.0'],
    ['3,5 x 10^7 copies/mL', '', '< 20', 'high'],
    ['3,5.10<sup>7</sup> copies/mL', '', '20', 'high'],
    ['3,5 x 10⁷', '', '20', 'high'],
  ],
  'limits in words': [
    ['12', '', '<90%'],
    ['7,1', '', '< 5,2', 'high'],
    ['7,1', '< 5,2', '', 'high'],
    ['45', '≥ 60 mL/phút', '', 'low'],
    ['45', '', '> 60', 'low'],
    ['1.5', '1.0', '0'],
    ['0.8', '1.0', '0.000', 'low'],
    ['5', '0', '0', 'high'],
    ['6.8', '3.5', '≤ 5.1', 'high'],
    ['6.8', '3.5-5.1', '', 'high'],
    ['6.8', '', '3.5 ~ 5.1 mmol/L', 'high'],
    ['6.8', '3.5 − 5.1', '', 'high'],
    ['2.9', '3.5 mmol/L - 5.1 mmol/L', '', 'low'],
    ['2.9', '(3.5 - 5.1)', '', 'low'],
    ['25', '[3.900 - 6.100]', '', 'high'],
    ['-4', '', '-2 – 3', 'low'],
    ['4', '10-12 tuổi: 3-5', ''],
    ['12.5', 'Nam: 13 - 17; Nữ: 12 - 16', ''],
    ['7.9', 'Nam: 13 - 17; Nữ: 12 - 16', '', 'low'],
    ['180', '', '62-106 (Nam), 44-80 (Nữ)', 'high'],
    ['7.9', 'Nam giới: 13-17 g/dL / Nữ giới: 12-16 g/dL', '', 'low'],
    ['180', '', '< 150 (nam/nữ)', 'high'],
  ],
  'values in words': [
    ['<0.01', '0.27', '4.2', 'low'],
    ['> 33.3', '3.9', '6.1', 'high'],
    ['<5', '4', '10'],
    ['<20', null, '10'],
    ['>5', '6', '10'],
    ['10-15', '0', '5', 'high'],
    ['5 - 10', '6', '20'],
    ['(+)', '0', '5'],
    ['1:80', '', '< 1:20'],
    ['7 10', '1', '5'],
    ['1/320', '1', '80'],
    ['âm tính', '3.9', '5.5'],
  ],
};

it.each(Object.entries(cases))('judges %s', (_, rows) => {
  const judged = rows.map(([value, low, high, , unit]) => outsideRange({ value, low, high, unit }));
  expect(rows.map(([value, low, high], row) => [value, low, high, judged[row]])).toEqual(
    rows.map(([value, low, high, side]) => [value, low, high, side]),
  );
});

/** A wrong judgement leaves the danger in black, or treats what is healthy. */
it.each([
  // [test, value, its unit, limits, their unit, side, what it is]
  [
    'HbA1c',
    '9',
    '%',
    '20-42',
    'mmol/mol',
    'high',
    'diabetes out of control, "low" if compared as it is',
  ],
  ['HbA1c', '36', 'mmol/mol', '4.0-6.0', '%', undefined, 'healthy'],
  ['HbA1c', '6.0', '%', '20-42', 'mmol/mol', undefined, 'the limit itself, 42.1 when converted'],
  ['Kali', '6.9', 'mmol/L', '3.5-5.1', 'mEq/L', 'high', 'a heart about to stop'],
  ['Natri máu', '118', 'mEq/L', '135-145', 'mmol/L', 'low', 'coma'],
  ['Ca++', '2.4', 'mmol/L', '4.2-5.2', 'mEq/L', undefined, 'healthy, "low" if compared as it is'],
  ['Magie', '2.1', 'mmol/L', '1.4-2.1', 'mEq/L', 'high', 'twice the normal'],
  ['AST', '5', 'µkat/L', '0-40', 'U/L', 'high', 'hepatitis at 300 U/L'],
  ['ALT', '30', 'UI/L', '0-0.75', 'µkat/L', undefined, 'healthy'],
  ['TSH', '12', 'mIU/L', '0.27-4.2', 'µIU/mL', 'high', 'an idle thyroid'],
  ['TSH', '2', 'uIU/mL', '0.27-4.2', 'mUI/L', undefined, 'healthy'],
  ['Ferritin', '8', 'ng/mL', '30-400', 'µg/L', 'low', 'no iron left'],
  ['Troponin T', '900', 'ng/L', '0-0.014', 'ng/mL', 'high', 'an infarction'],
  ['Glucose', '99', 'mg/dL', '3.9-6.1', 'mmol/L', undefined, 'healthy'],
  ['Glucose', '40 mg%', '', '3.9-6.1', 'mmol/L', 'low', 'unconscious soon'],
  ['Creatinin', '850', 'µmol/L', '0.7-1.2', 'mg/dL', 'high', 'kidneys that have failed'],
  ['Creatinin', '1.0', 'mg/dL', '62-106', 'µmol/L', undefined, 'healthy'],
  ['Hb', '13.5', 'g/dL', '120-160', 'g/L', undefined, 'healthy'],
  ['Hb', '12.9', 'G/DL', '120-129', 'g/L', undefined, 'the limit itself'],
  ['Hb', '65', 'G/L', '120-160', 'g/L', 'low', 'needs blood'],
  ['BC', '0.4', 'G/L', '4-10', '10^9/L', 'low', 'no defence against germs'],
  ['BC', '7.2', 'K/µL', '4-10', '10<sup>9</sup>/L', undefined, 'healthy'],
  ['BC', '7200', 'tb/mm3', '4-10', 'G/L', undefined, 'healthy'],
  ['HC', '4.531', 'T/L', '4.000-5.500', 'M/uL', undefined, 'healthy'],
  ['BC', '0.4', 'Giga/L', '4-10', 'G/L', 'low', 'no defence against germs'],
  ['Hct', '0.21', 'L/L', '36-46', '%', 'low', 'needs blood'],
  ['Kali', '6.9 H', '', '3.5-5.1', 'mmol/L', 'high', 'the laboratory’s own flag is no unit'],
  ['Kali', '6.9', 'mmol/lít', '3.5-5.1', '(mmol/L)', 'high', 'a heart about to stop'],
  ['AST', '500', 'U/L', '0-40', 'U/L-37°C', 'high', 'hepatitis'],
  ['IgE', '500', 'IU/mL', '0-100', 'kU/L', 'high', 'an allergy'],
  ['Hb', '7', 'g/100ml', '12-16', 'g/dL', 'low', 'needs blood'],
  ['pCO2', '9', 'kPa', '35-45', 'mmHg', 'high', 'lungs that fail, "low" if compared as it is'],
  ['eGFR', '25', 'mL/phút', '60', 'mL/min', 'low', 'one unit in two languages'],
  // What can't be compared for sure
  [
    'Ure',
    '40',
    'mg/dL',
    '2.5-7.5',
    'mmol/L',
    'unclear',
    'healthy, unless only nitrogen was weighed',
  ],
  ['Natri niệu', '90', 'mmol/24h', '20-110', 'mmol/L', 'unclear', 'a day’s urine'],
  ['HBV DNA', '500', 'copies/mL', '0-20', 'IU/mL', 'unclear', 'a copy is a fifth of a unit'],
  ['PT', '13', 'giây', '70-140', '%', 'unclear', 'healthy seconds beside a share'],
  ['BC', '7.200', '/µL', '4-10', 'G/L', 'unclear', '7200 cells or 7'],
])('%s %s %s beside %s %s: %s, %s', (name, value, unit, limits, limitsUnit, side, _) => {
  const row = { name, value: `${value} ${unit}`, high: '' };
  expect(outsideRange({ ...row, low: limits, unit: limitsUnit })).toBe(side);
  // Or the row's unit is the value's, and the limits bring their own.
  if (unit)
    expect(outsideRange({ ...row, value, low: `${limits} ${limitsUnit}`, unit })).toBe(side);
});

test('a page that was read as one value, or as its limits, keeps nobody waiting', () => {
  const page = `5${'\n\t '.repeat(800)}x`;
  const start = process.cpuUsage();
  for (const row of [{ value: page }, { unit: page }, { low: page }])
    expect(outsideRange({ value: '4', low: '3', high: '5', ...row })).toBe('unclear');
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000);
});
