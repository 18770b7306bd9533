/// <reference types="expo/types/metro-require" />
import unicodeRanges from '@fontsource-variable/inter/unicode.json';
import { FontPicker } from './FontPicker';

const { Inter, Inter_Variable, bold, normal } = FontPicker;

const families = {
  100: Inter.thin,
  200: Inter.extraLight,
  300: Inter.light,
  400: Inter.regular,
  500: Inter.medium,
  600: Inter.semiBold,
  700: Inter.bold,
  800: Inter.extraBold,
  900: Inter.black,
};

/** The letters of the app's languages; the browser fetches a file when a text needs it. */
const subsets = ['latin', 'latin-ext', 'vietnamese'] as const;

const files = require.context(
  '../../node_modules/@fontsource-variable/inter/files',
  false,
  /inter-(latin|latin-ext|vietnamese)-wght-normal\.woff2$/,
);

/** Each file holds all weights; a face draws its text in the one that it names. */
const rules = subsets.flatMap((subset) => {
  const file = files<string>(`./inter-${subset}-wght-normal.woff2`);
  const face = `src: url(${file}) format('woff2'); unicode-range: ${unicodeRanges[subset]}; font-display: swap;`;
  const ofWeights = Object.entries(families).map(
    ([weight, family]) =>
      `@font-face { font-family: '${family}'; font-weight: ${weight}; ${face} }`,
  );
  return [
    ...ofWeights,
    `@font-face { font-family: '${Inter_Variable}'; font-weight: 100 900; ${face} }`,
  ];
});

const sheet = document.createElement('style');
sheet.textContent = rules.join('\n');
document.head.append(sheet);

// Asked for during the splash, so that the first texts don't change their shape.
for (const family of [normal, bold, Inter.semiBold, Inter.bold])
  document.fonts.load(`1em '${family}'`, 'aạ').catch(() => {});
