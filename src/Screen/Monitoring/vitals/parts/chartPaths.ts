export type Spot = { x: number; y: number };

const STEPS = 4;

/** Round numbers from zero to the highest value or just above it. */
export const ticksTo = (highest: number) => {
  const top = highest > 0 ? highest : 1;
  const power = 10 ** Math.floor(Math.log10(top / STEPS));
  const factor = [1, 2, 2.5, 5].find((one) => one * power * STEPS >= top) ?? 10;
  const step = factor * power;
  const count = Math.ceil(top / step - 1e-9);
  return Array.from({ length: count + 1 }, (_, index) => Number((index * step).toPrecision(6)));
};

const round = (value: number) => Math.round(value * 10) / 10;

export const linePath = (spots: Spot[]) =>
  spots.map(({ x, y }, index) => `${index ? 'L' : 'M'}${round(x)} ${round(y)}`).join('');

/** All dots in one path: a year of them draws as fast as a week. */
export const dotsPath = (spots: Spot[], radius: number) => {
  const arc = `a${radius} ${radius} 0 1 0`;
  return spots
    .map(
      ({ x, y }) =>
        `M${round(x - radius)} ${round(y)}${arc} ${2 * radius} 0${arc} ${-2 * radius} 0`,
    )
    .join('');
};
