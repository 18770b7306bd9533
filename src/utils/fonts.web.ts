/// <reference types="expo/types/metro-require" />
import unicodeRanges from '@fontsource/inter/unicode.json';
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
  '../../node_modules/@fontsource/inter/files',
  false,
  /inter-(latin|latin-ext|vietnamese)-\d00-normal\.woff2$/,
);

const rules = Object.entries(families).flatMap(([weight, family]) =>
  subsets.map((subset) => {
    const file = files<string>(`./inter-${subset}-${weight}-normal.woff2`);
    const face = `src: url(${file}) format('woff2'); unicode-range: ${unicodeRanges[subset]}; font-display: swap;`;
    return `@font-face { font-family: '${family}'; ${face} }
@font-face { font-family: '${Inter_Variable}'; font-weight: ${weight}; ${face} }`;
  }),
);

const sheet = document.createElement('style');
sheet.textContent = rules.join('\n');
document.head.append(sheet);

// Asked for during the splash, so that the first texts don't change their shape.
for (const family of [normal, bold, Inter.semiBold, Inter.bold])
  document.fonts.load(`1em '${family}'`, 'aạ').catch(() => {});
