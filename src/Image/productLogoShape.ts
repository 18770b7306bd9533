/** The shapes of the product logo, for the vector icon and for the pictures that carry it. */
export const productLogoShape = {
  width: 25,
  height: 24,
  square: { x: 3, y: 2.5, width: 19, height: 19, rx: 4.4, transform: 'rotate(45 12.5 12)' },
  strokes: ['M6.7 11.6C7.5 7.3 12.2 4.9 16.6 7.1', 'M18.3 12.4C17.5 16.7 12.8 19.1 8.4 16.9'],
  strokeWidth: 2.1,
  dot: { cx: 12.5, cy: 12, r: 2.1 },
} as const;
