/**
 * What laboratories write, by what it measures: each unit with its size. Spelled as `spelled`
 * returns it; a power of ten counts cells.
 */
const units = {
  mass: {
    'g/l': 1,
    'g/dl': 10,
    'mg/ml': 1,
    'mg/dl': 0.01,
    'mg/l': 1e-3,
    'μg/ml': 1e-3,
    'μg/dl': 1e-5,
    'μg/l': 1e-6,
    'ng/ml': 1e-6,
    'ng/dl': 1e-8,
    'ng/l': 1e-9,
    'pg/ml': 1e-9,
  },
  moles: { 'mol/l': 1, 'mmol/l': 1e-3, 'μmol/l': 1e-6, 'nmol/l': 1e-9, 'pmol/l': 1e-12 },
  charges: { 'eq/l': 1, 'meq/l': 1e-3 },
  activity: {
    'u/l': 1,
    'ku/l': 1000,
    'u/ml': 1000,
    'mu/ml': 1,
    'mu/l': 1e-3,
    'μu/ml': 1e-3,
    'μkat/l': 60,
    'nkat/l': 0.06,
  },
  cells: { '/μl': 1, '^3/μl': 1e3, '^9/l': 1e3, '^6/μl': 1e6, '^12/l': 1e6 },
  share: { 'l/l': 1, '%': 0.01, '‰': 1e-3 },
  glycated: { 'mmol/mol': 1 },
  inUrine: { 'mg/g': 1, 'μg/mg': 1, 'mg/mmol': 8.84 },
  inDay: { 'g/24h': 1, 'mg/24h': 1e-3 },
  pressure: { mmhg: 1, kpa: 7.5 },
  seconds: { s: 1, sec: 1, giây: 1 },
};

type Kind = keyof typeof units;

const known = new Map(
  Object.entries(units).flatMap(([kind, sizes]) =>
    Object.entries(sizes).map(([unit, size]) => [unit, { kind: kind as Kind, size }]),
  ),
);

/**
 * Grams and charges in a mole, by the test's name. Urea isn't among them: some laboratories weigh
 * only its nitrogen.
 */
const substances: [name: RegExp, grams: number, charges?: number][] = [
  [/glu[ck]o|đường (?:huyết|máu)/i, 180.2],
  [/cholest|[hl]dl/i, 386.7],
  [/triglycerid/i, 885.4],
  [/creatinin/i, 113.1],
  [/uric/i, 168.1],
  [/bilirubin/i, 584.7],
  [/^na\b|natri\b|sodium/i, 22.99, 1],
  [/^k\b|kali\b|potassium/i, 39.1, 1],
  [/^cl\b|clo\b|clorua|chlorid/i, 35.45, 1],
  [/hco3|bicarbonat/i, 61.02, 1],
  [/^ca\b(?! ?\d)|canxi|calci\b|calcium/i, 40.08, 2],
  [/^mg\b|magie|magnesi/i, 24.31, 2],
  [/^fe\b|sắt|iron/i, 55.85],
];

/** Cells are counted in K/µL, M/µL, G/L (or Giga/L) and T/L, too. A small g/L is a mass. */
const COUNTS = { K: '^3', M: '^6', G: '^9', T: '^12' };

/**
 * "UI/L" and "U/L-37°C" are "u/l", "mcg/dL" and "µg/dL" are "μg/dl", "TB/mm³" is "/μl", "(mmol/lít)" is
 * "mmol/l", and "mg%" and "mg/100ml" are "mg/dl".
 */
const spelled = (unit: string) =>
  unit
    .normalize('NFKC')
    .replace(/\s*(?:tế bào|tb|cells?)?\s*\/\s*/gi, '/')
    .replace(/^[\s(]+/, '')
    .replace(
      /^([KMGT])(?:iga|era)?(?=\/[μuU]?[lL])/,
      (_, count: keyof typeof COUNTS) => COUNTS[count],
    )
    .toLowerCase()
    .replace(/[\s().*-].*/, '')
    .replace(/l[ií]t(?:er|re)?$/, 'l')
    .replace(/iu|ui/, 'u')
    .replace(/(?:mc|u)(?=[gklmu])/g, 'μ')
    .replace('mm3', 'μl')
    .replace(/g%|g\/100ml/, 'g/dl');

/** How much of a substance is in one of its units */
const molesOf = (kind: Kind, test: string) => {
  const [, grams = Number.NaN, charges = Number.NaN] =
    substances.find(([name]) => name.test(test)) ?? [];
  return { mass: 1 / grams, moles: 1, charges: 1 / charges }[kind as 'mass'] ?? Number.NaN;
};

/**
 * A value of a test in the unit of its limits; not a number where the two can't be compared, as IU/mL
 * and copies/mL. Words that are no unit, such as "H", say nothing, and two units that aren't in the
 * table are taken for spellings of one.
 */
export const toLabUnit = (value: number, from: string, to: string, test: string) => {
  if (from.toLowerCase() === to.toLowerCase()) return value;
  const [own, other] = [from, to].map(spelled) as [string, string];
  const [ownUnit, otherUnit] = [known.get(own), known.get(other)];
  if (!ownUnit || !otherUnit) {
    const unread = ownUnit ? other : own;
    return (ownUnit || otherUnit) && unread.includes('/') ? Number.NaN : value;
  }
  const { kind, size } = ownUnit;
  // The two scales of HbA1c
  if (own === '%' && otherUnit.kind === 'glycated') return 10.93 * value - 23.5;
  if (kind === 'glycated' && other === '%') return (value + 23.5) / 10.93;
  const moles = kind === otherUnit.kind ? 1 : molesOf(kind, test) / molesOf(otherUnit.kind, test);
  return value * ((size * moles) / otherUnit.size);
};
