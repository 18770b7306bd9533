/*
 * Draws the logos, wordmarks, splash pictures, partner icons and app icons as SVG markup. Small
 * builders return drawings, and place nests one inside another, so a change to logo or partnerSign
 * reaches the pictures built from it. The product logo takes its geometry from productLogoShape,
 * which both logo and the notification silhouette read. The constants are evaluated from top to
 * bottom as the module loads, so a colour or sign must stand above the constants that use it.
 */
import { productLogoShape as shape } from '../../../src/Image/productLogoShape.ts';
import { blue, ink, white } from '../colors.ts';
import { type Drawing, draw, type Picture, type Pictures, place, sized } from '../drawing.ts';
import { duo, solid } from '../icon.ts';

/**
 * Turns a record into SVG attributes, so { x: 1, rx: 2 } becomes x="1" rx="2". Values go in
 * unescaped, so they must hold no double quotes.
 */
const attributes = (values: Readonly<Record<string, string | number>>) =>
  Object.entries(values)
    .map(([name, value]) => `${name}="${value}"`)
    .join(' ');

/** The product logo, as the vector icon draws it. */
const logo = (ground: string = blue, marks: string = white): Drawing =>
  draw(
    shape.width,
    shape.height,
    192,
    `<rect ${attributes(shape.square)} fill="${ground}"/>
    <path d="${shape.strokes.join('')}" fill="none" stroke="${marks}" stroke-linecap="round" stroke-width="${shape.strokeWidth}"/>
    <circle ${attributes(shape.dot)} fill="${marks}"/>`,
  );

/**
 * Here y is the baseline of the letters, not their top. Nothing measures the text, so each caller
 * picks a canvas wide enough for its word, size and spacing. The text goes in as raw markup, so an
 * ampersand or angle bracket has to arrive as an entity.
 */
const word = (text: string, x: number, y: number, size: number, color: string, spacing = 0) =>
  `<text x="${x}" y="${y}" font-family="Inter" font-weight="700" font-size="${size}" letter-spacing="${spacing}" fill="${color}">${text}</text>`;

/**
 * The 76-unit logo sits around 40, 40 on a canvas 80 high, which leaves 2 units above and below.
 * The letters have a colour of their own, because a white tile with blue marks can need white
 * letters beside it.
 */
const wordmark = (pixels: number, ground: string, marks: string, letters: string) =>
  draw(
    300,
    80,
    pixels,
    `${place(logo(ground, marks), 40, 40, 76)}${word('ZEVA', 92, 60, 56, letters, 4)}`,
  );

/** The partner's own sign: two leaves that form a heart. */
const partnerSign = (left: string, right: string): Drawing =>
  draw(
    80,
    80,
    192,
    `<path d="M38 70C14 56 6 40 8 26c2-13 16-18 25-9 4 4 5 9 5 15Z" fill="${left}"/>
    <path d="M42 70c24-14 32-30 30-44-2-13-16-18-25-9-4 4-5 9-5 15Z" fill="${right}"/>`,
  );

const gold = '#E8AB4D';
const paleGold = '#F7D795';

/**
 * Only the letters change colour; the sign keeps both golds. The canvas is wider than that of the
 * product wordmark because the word has eight letters instead of four.
 */
const partnerWordmark = (pixels: number, letters: string) =>
  draw(
    380,
    80,
    pixels,
    `${place(partnerSign(paleGold, gold), 40, 40, 76)}${word('RUXACARE', 90, 56, 44, letters, 3)}`,
  );

/** White, as wide as a phone. Each start of the app decodes it, so it is no higher than it must be. */
const splash = (height: number, content: string) =>
  draw(390, height, 1170, `<rect width="390" height="${height}" fill="${white}"/>${content}`);

/**
 * With a middle anchor, the spacing after the last letter counts towards the width and pushes the
 * visible word left by half of it. The x of 2.5 is half of the spacing of 5 and brings the word
 * back to the centre line at 195.
 */
const productSplash = splash(
  260,
  `${place(logo(), 195, 88, 132)}<g transform="translate(195 202)"><text text-anchor="middle" font-family="Inter" font-weight="700" font-size="38" letter-spacing="5" x="2.5" fill="${blue}">ZEVA</text></g>`,
);

/**
 * The x of 197 is the middle, 195, plus half of the letter spacing of 4, for the same reason as in
 * productSplash. Change x together with the spacing.
 */
const partnerSplash = splash(
  844,
  `${place(partnerSign(paleGold, gold), 195, 372, 128)}
  <text x="197" y="486" text-anchor="middle" font-family="Inter" font-weight="700" font-size="32" letter-spacing="4" fill="${ink}">RUXACARE</text>
  ${place(wordmark(0, blue, white, blue), 195, 770, 84)}`,
);

/** Stands for the clinical reference service. */
const referenceSign = draw(
  256,
  256,
  144,
  `<circle cx="128" cy="128" r="124" fill="#0E7C71"/>${place(solid('book-open-text', white), 128, 128, 148)}`,
);

/** An icon of the partner's home in two colours. */
const twoTone = (name: string): Drawing => {
  // The faint layer of the duo icon is found by its exact opacity text and gets a full pale gold
  // instead. Only the first match is replaced. If icon.ts wrote that opacity differently, replace
  // would change nothing and the icon would keep a single colour.
  const icon = duo(name, '#0B2559');
  return sized(144, {
    ...icon,
    content: icon.content.replace('opacity="0.2"', `fill="${paleGold}"`),
  });
};

export const brand: Pictures = {
  APP_LOGO: logo(),
  ZEVA: wordmark(600, blue, white, blue),
  ZEVA_BIG: wordmark(900, blue, white, blue),
  INAPP_ICON: logo(),
  UP_TO_DATE_LOGO: referenceSign,
  UP_TO_DATE_TEXT: draw(
    430,
    64,
    860,
    `${place(referenceSign, 32, 32, 58)}${word('Clinical Reference', 76, 45, 38, '#0E7C71')}`,
  ),
};

/**
 * The gold curves of ruxa_card start below 190 and end beyond 342, so their ends lie outside the
 * card. In ruxa_logo_2 both leaves are white, and only the gap between x 38 and 42 keeps them
 * apart.
 */
export const partner: Pictures = {
  ruxa_card: draw(
    342,
    190,
    1026,
    `<path d="M0 0h342v190H0Z" fill="#1F1F24"/>
    <path d="M342 54v136H134C232 176 276 116 342 54Z" fill="#2B2B32"/>
    <path d="M342 112v78H218c56-10 86-44 124-78Z" fill="#3A3836"/>
    <path d="M130 194C232 176 278 116 346 50" fill="none" stroke="${gold}" stroke-width="1.6"/>
    <path d="M214 194c58-12 90-48 132-86" fill="none" stroke="${paleGold}" stroke-width="1"/>`,
  ),
  zeva_logo_white: wordmark(480, white, blue, white),
  ruxacare_logo_white: partnerWordmark(570, white),
  ruxacare_logo: partnerWordmark(570, ink),
  ruxa_logo: draw(
    120,
    120,
    240,
    `<rect width="120" height="120" fill="${white}"/>${place(partnerSign(paleGold, gold), 60, 62, 84)}`,
  ),
  ruxa_logo_2: partnerSign(white, white),
  ruxa_splash: partnerSplash,

  Envelope: twoTone('envelope-simple'),
  HeartMedical: twoTone('heartbeat'),
  Frame: twoTone('users-four'),
  CirclesFour: twoTone('circles-four'),
  // The partner's services, on a dark ground.
  FirstAid: duo('first-aid', white),
  Airplane: duo('airplane-tilt', white),
  Golf: duo('golf', white),
  Hotel: duo('call-bell', white),
  Education: duo('graduation-cap', white),
  Restaurant: duo('fork-knife', white),
  Wine: duo('wine', white),
  Cigar: duo('cigarette', white),
  Fashion: duo('dress', white),
  BeautySalon: duo('flower-lotus', white),
  Cosmetics: duo('hand-soap', white),
  Pill: duo('pill', white),
  Entertainment: duo('mask-happy', white),
  Flask: duo('flask', white),
  Users: duo('users', white),
};

/** The logo as Android wants it for notices: white, with the marks cut out. */
const silhouette = draw(
  shape.width,
  shape.height,
  96,
  `<mask id="marks"><path d="M0 0h${shape.width}v${shape.height}H0Z" fill="#fff"/>
    <path d="${shape.strokes.join('')}" fill="none" stroke="#000" stroke-linecap="round" stroke-width="${shape.strokeWidth}"/>
    <circle ${attributes(shape.dot)} fill="#000"/></mask>
  <rect ${attributes(shape.square)} fill="${white}" mask="url(#marks)"/>`,
);

/** The phone's shells cut the corners off an icon, so the logo keeps clear of them. */
const appIcon = (share: number, ground: string) =>
  draw(
    100,
    100,
    1024,
    `<path d="M0 0h100v100H0Z" fill="${ground}"/>${place(logo(), 50, 50, 100 * share)}`,
  );

/** The first screens, the account's QR code and the phones' shells. */
export const brandFiles: Readonly<Record<string, Picture>> = {
  'src/Screen/Splash/logozeva': productSplash,
  'src/Screen/Splash/logo_RuxaCareSplash': partnerSplash,
  'src/Screen/Account/logo': draw(
    100,
    100,
    320,
    `<path d="M0 0h100v100H0Z" fill="${white}"/>${place(logo(), 50, 50, 84)}`,
  ),
  'assets/icon': appIcon(0.74, white),
  'assets/adaptive-icon': appIcon(0.52, 'none'),
  'assets/splash-icon': appIcon(0.8, 'none'),
  'assets/favicon': draw(100, 100, 96, place(logo(), 50, 50, 100)),
  'assets/notification-icon': draw(100, 100, 96, place(silhouette, 50, 50, 96)),
};
