/*
 * Draws the sandbox's sample papers as SVG and turns them into PNG. chartOf, paperPhotoOf and
 * chestXray compose the markup when they are called or loaded, and hand it to drawingOf, which
 * gives back a function; the costly rendering waits until that function is called. All of them
 * share one font setting.
 */
import { Resvg } from '@resvg/resvg-js';

/**
 * Relative to the working directory, so the process has to start in the folder that holds
 * node_modules.
 */
const FOLDER = 'node_modules/@expo-google-fonts/inter';

export const INTER = {
  regular: `${FOLDER}/400Regular/Inter_400Regular.ttf`,
  bold: `${FOLDER}/700Bold/Inter_700Bold.ttf`,
};

/**
 * System fonts stay out so that text looks the same on every machine. Both weights are needed, as
 * the sheet of paper sets its title in 700.
 */
const font = {
  loadSystemFonts: false,
  fontFiles: Object.values(INTER),
  defaultFontFamily: 'Inter',
};

/** A PNG picture of what SVG describes, drawn when it is called for. */
export const drawingOf = (width: number, height: number, content: string) => () => {
  // The content goes in as markup, so a title or line with & or < has to come escaped.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`;
  // Rendered afresh at each call; nothing is kept.
  return new Resvg(svg, { font }).render().asPng();
};

/** A curve of measured values with their days. */
export const chartOf = (title: string, values: number[]) => {
  // One step to the right is 60 and one unit of value is 36 upwards, as y grows downwards in SVG.
  // The first value 4.1 lands at x 70, y 492.4. The green band from y 388 to 496 thus covers the
  // values 7 down to 4, and must move if this scale changes. Fourteen values fit before the right
  // margin.
  const places = values.map((value, index) => [70 + index * 60, 640 - value * 36] as const);
  const dots = places.map(
    ([x, y], index) =>
      `<circle cx="${x}" cy="${y}" r="6" fill="#20419B"/>
      <text x="${x}" y="${y - 16}">${String(values[index]).replace('.', ',')}</text>
      <text x="${x}" y="680" fill="#6E7883">${index + 1}</text>`,
  );
  // Joined with spaces, the pairs become "70,492.4 130,452.8", just the form that points expects.
  return drawingOf(
    900,
    720,
    `<rect width="100%" height="100%" fill="#FFF"/>
    <rect x="40" y="388" width="820" height="108" fill="#D3FFEE"/>
    <text x="40" y="64" font-size="30" fill="#20419B">${title}</text>
    <polyline points="${places.join(' ')}" fill="none" stroke="#1A80FD" stroke-width="4"/>
    <g font-size="18" text-anchor="middle">${dots.join('')}</g>`,
  );
};

/** A photographed sheet of paper. */
export const paperPhotoOf = (title: string, ...lines: string[]) => {
  // Lines stand 62 apart from y 300 on. Nine of them end at 796; a tenth at 858 would reach the
  // height of the signature.
  const texts = lines.map((line, index) => `<text x="90" y="${300 + index * 62}">${line}</text>`);
  // The sheet is turned about the centre of the picture, while the background stays outside the
  // group and still fills the corners.
  return drawingOf(
    900,
    1000,
    `<rect width="100%" height="100%" fill="#B9A892"/>
    <g transform="rotate(-1.2 450 500)">
      <rect x="40" y="40" width="820" height="920" fill="#FDFCF8"/>
      <g font-size="28" fill="#344054">
        <text x="90" y="120" font-size="24">Phòng khám Tâm Đức</text>
        <text x="90" y="210" font-size="46" font-weight="700" fill="#20419B">${title}</text>
        ${texts.join('')}
      </g>
      <path d="M560 850q30 -70 50 -10t50 -20t60 10" fill="none" stroke="#20419B" stroke-width="5"/>
    </g>`,
  );
};

/**
 * Nine pairs of curves, 62 apart, which widen up to the sixth and then stay at 260. Left and right
 * mirror each other about x 400: the first pair has width 150 and ends at 270 and 530, both 130
 * from the middle. Each curve begins with its own M, so the strings can be joined into one path
 * without a separator.
 */
const ribs = Array.from({ length: 9 }, (_, index) => {
  const y = 190 + index * 62;
  const width = 150 + Math.min(index, 5) * 22;
  return `M400 ${y}C${400 - width} ${y - 50} ${390 - width} ${y + 60} ${420 - width} ${y + 96}
    M400 ${y}C${400 + width} ${y - 50} ${410 + width} ${y + 60} ${380 + width} ${y + 96}`;
});

/** An X-ray of a chest, as far as a drawing goes. */
export const chestXray = drawingOf(
  800,
  960,
  `<defs><filter id="soft"><feGaussianBlur stdDeviation="9"/></filter></defs>
  <rect width="100%" height="100%" fill="#07090C"/>
  <g filter="url(#soft)">
    <path d="M60 960C50 420 120 170 330 120H470C680 170 750 420 740 960Z" fill="#59616B"/>
    <path d="M350 210C200 240 130 480 140 760C230 800 330 780 350 720Z" fill="#14181D"/>
    <path d="M450 210C600 240 670 480 660 760C580 800 500 760 480 700Z" fill="#14181D"/>
    <path d="M390 430C470 440 590 620 540 740C470 800 390 760 380 700Z" fill="#A5ADB6"/>
    <path d="M378 60H422V960H378Z" fill="#C5CBD1"/>
    <path d="M110 215L372 170M690 215L428 170" stroke="#CBD1D7" stroke-width="20"/>
    <path d="${ribs.join('')}" fill="none" stroke="#98A1AB" stroke-width="11" opacity=".65"/>
  </g>
  <text x="36" y="64" font-size="34" fill="#E4E7EC">R</text>`,
);
