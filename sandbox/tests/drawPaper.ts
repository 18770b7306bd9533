/*
 * Renders a title and lines of text as a PNG that looks like a photo of a slightly turned sheet,
 * by building an SVG and handing it to Resvg.
 */
import { Resvg } from '@resvg/resvg-js';

const FONTS = 'node_modules/@expo-google-fonts/inter';

/**
 * With system fonts off, only these two files supply letters, so the picture doesn't depend on the
 * fonts of the machine.
 */
const font = {
  loadSystemFonts: false,
  fontFiles: [`${FONTS}/400Regular/Inter_400Regular.ttf`, `${FONTS}/700Bold/Inter_700Bold.ttf`],
  defaultFontFamily: 'Inter',
};

/** A photographed sheet of paper. */
export const drawPaper = (title: string, ...lines: string[]) => {
  // Baselines lie 62 apart: 300, 362, 424. A tenth line, at 858, would reach the height of the
  // signature.
  const texts = lines.map((line, index) => `<text x="90" y="${300 + index * 62}">${line}</text>`);
  return new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="1000">
      <rect width="100%" height="100%" fill="#B9A892"/>
      <g transform="rotate(-1.2 450 500)">
        <rect x="40" y="40" width="820" height="920" fill="#FDFCF8"/>
        <g font-size="28" fill="#344054">
          <text x="90" y="120" font-size="24">Phòng khám Tâm Đức</text>
          <text x="90" y="210" font-size="46" font-weight="700" fill="#20419B">${title}</text>
          ${texts.join('')}
        </g>
        <path d="M560 850q30 -70 50 -10t50 -20t60 10" fill="none" stroke="#20419B" stroke-width="5"/>
      </g>
    </svg>`,
    { font },
  )
    .render()
    .asPng();
};
