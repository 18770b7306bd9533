/*
 * Builds the attachments that the sample talk refers to: pictures, scans, a video, a sound and
 * documents. Two helpers shape the objects, and both hand sampleFile a function that makes the
 * content, not the bytes themselves, in exchange for the address. Sizes and measures are written
 * beside the content by hand, so whoever changes a drawing or document has to keep them in step.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { docxOf } from '../papers/docx.ts';
import { chartOf, chestXray, drawingOf, paperPhotoOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { soundOf } from '../papers/sound.ts';
import { xlsOf } from '../papers/xls.ts';
import { sampleFile } from './files.ts';

// What the doctors of the sample talk send each other.

const picture = (name: string, draw: () => Uint8Array, width: number, height: number) => ({
  type: 'image',
  fallback: name,
  mime_type: 'image/png',
  image_url: sampleFile(name, draw, { width, height }),
  original_width: width,
  original_height: height,
});

export const xray = picture('x-quang-nguc.png', chestXray, 800, 960);
export const glucose = picture(
  'duong-huyet.png',
  chartOf('Đường huyết lúc đói (mmol/L)', [9.8, 9.1, 8.4, 8.6, 7.9, 7.2, 7.4, 6.8, 6.9, 6.5, 6.4]),
  900,
  720,
);
export const referral = picture(
  'giay-chuyen-vien.png',
  paperPhotoOf(
    'Giấy chuyển viện',
    'Bệnh nhân nữ, 67 tuổi',
    'Đái tháo đường típ 2 từ năm 2011',
    'Loét bàn chân phải, Wagner 2',
    'Kính chuyển: Khoa Nội tiết',
  ),
  900,
  1000,
);
/**
 * The width and height stand here three times: for the drawing, in its background and for the
 * attachment. They have to change together, or the picture would be shown with a wrong shape.
 */
export const court = picture(
  'san-cau-long.png',
  drawingOf(
    960,
    600,
    `<rect width="960" height="600" fill="#2A8C82"/>
    <path d="M60 60H900V540H60ZM60 110H900M60 490H900M480 60V540M330 110V490M630 110V490M60 300H330M630 300H900"
      fill="none" stroke="#FFF" stroke-width="6"/>
    <path d="M480 30V570" stroke="#1D2939" stroke-width="4" stroke-dasharray="10 6"/>`,
  ),
  960,
  600,
);

/** A heart's beat from left to right */
const BEAT = 'h30q8 -14 16 0h10l5 8l9 -96l9 116l6 -28h16q14 -30 30 0h41';

/**
 * One BEAT moves 172 to the right and ends at the height where it began, so beats join without a
 * step. Nine of them cover 1,548, a little more than the width of 1,500, and the rest is cut off
 * at the edge.
 */
export const ecg = picture(
  'dien-tim.png',
  drawingOf(
    1500,
    420,
    `<defs><pattern id="grid" width="30" height="30" patternUnits="userSpaceOnUse">
      <path d="M30 0H0V30" fill="none" stroke="#F3A6A6" stroke-width="1.5"/></pattern></defs>
    <rect width="1500" height="420" fill="#FFF6F4"/><rect width="1500" height="420" fill="url(#grid)"/>
    <g fill="none" stroke="#1D2939" stroke-width="3">
      <path d="M0 150${BEAT.repeat(9)}"/><path d="M0 330${BEAT.repeat(9)}"/></g>
    <g font-size="26" fill="#1D2939"><text x="16" y="40">DII</text><text x="16" y="225">V5</text></g>`,
  ),
  1500,
  420,
);

/**
 * The shade is the opacity of the round spot in the right half of the picture, from 0 for
 * invisible to 1 for solid.
 */
const lung = (name: string, shade: number) =>
  picture(
    name,
    drawingOf(
      600,
      800,
      `<rect width="600" height="800" fill="#0B0E12"/>
      <g fill="#2A3038"><ellipse cx="185" cy="400" rx="130" ry="270"/><ellipse cx="415" cy="400" rx="130" ry="270"/></g>
      <path d="M285 60H315V740H285Z" fill="#C5CBD1"/>
      <circle cx="420" cy="520" r="90" fill="#E4E7EC" opacity="${shade}"/>`,
    ),
    600,
    800,
  );

/**
 * The same drawing before and after: the spot fades from 0.85 to 0.15 while all else stays equal,
 * so the two can be compared.
 */
export const lungs = [lung('phoi-truoc.png', 0.85), lung('phoi-sau.png', 0.15)];

/**
 * Six slices that grow with the index: the outline goes from 170 × 120 to 240 × 180 in its radii,
 * and the spots from 18 to 28. The "/6" in the label is fixed text and has to follow the length.
 */
export const scans = Array.from({ length: 6 }, (_, index) =>
  picture(
    `mri-ban-chan-${index + 1}.png`,
    drawingOf(
      640,
      640,
      `<rect width="640" height="640" fill="#000"/>
      <ellipse cx="320" cy="330" rx="${170 + index * 14}" ry="${120 + index * 12}" fill="#3A4048"/>
      ${[0, 1, 2, 3, 4].map((bone) => `<circle cx="${200 + bone * 60}" cy="${300 + (bone % 2) * 34}" r="${18 + index * 2}" fill="#D0D5DD"/>`).join('')}
      <text x="24" y="48" font-size="28" fill="#E4E7EC">${index + 1}/6</text>`,
    ),
    640,
    640,
  ),
);

/**
 * The title also serves as the name given to sampleFile. The content may come as a promise, as
 * with a file that is read from disk.
 */
const file = (
  title: string,
  content: () => Uint8Array | Promise<Uint8Array>,
  mime_type: string,
  file_size: number,
) => ({
  type: 'file',
  title,
  mime_type,
  file_size,
  asset_url: sampleFile(title, content),
});

/**
 * The spread comes first, so that the type below replaces "file" with "video"; the other way round
 * it would stay a plain file. The path starts from this module's folder and so doesn't depend on
 * where the process was started.
 */
export const echo = {
  ...file(
    'sieu-am-tim.webm',
    () => readFile(join(import.meta.dirname, '../papers/echo.webm')),
    'video/webm',
    56_842,
  ),
  type: 'video',
  duration: 6,
  thumb_url: sampleFile(
    'sieu-am-tim.png',
    drawingOf(
      400,
      300,
      `<rect width="400" height="300" fill="#000"/><path d="M200 8L20 212A272 272 0 0 0 380 212Z" fill="#4A5058"/>
      <g fill="#0B0E12" stroke="#C9CFD6" stroke-width="7"><ellipse cx="170" cy="128" rx="30" ry="50"/>
      <ellipse cx="238" cy="132" rx="34" ry="58"/><circle cx="176" cy="222" r="26"/><circle cx="240" cy="226" r="28"/></g>`,
    ),
    { width: 400, height: 300 },
  ),
};

/**
 * Shared by the sound and its stated duration, so the two can't drift apart; 12 seconds at 70
 * beats a minute hold 14 beats.
 */
const HEART = { seconds: 12, beatsPerMinute: 70 };

/**
 * As with the video, the type has to follow the spread to replace "file".
 */
export const heartSound = {
  ...file('tieng-tim-o-mom.wav', soundOf(HEART), 'audio/wav', 192_044),
  type: 'audio',
  duration: HEART.seconds,
};

export const protocol = file(
  'Quy trình đọc phim.pdf',
  pdfOf(
    '# Quy trình đọc phim',
    '1. Đối chiếu họ tên, ngày sinh và bên chụp.',
    '2. So với phim cũ nếu có.',
    '3. Trả lời trong 30 phút với ca cấp cứu.',
  ),
  'application/pdf',
  24_000,
);

export const minutes = file(
  'Bảng trực tháng.docx',
  docxOf('BẢNG TRỰC', 'Tuần 1: Khánh, Đức', 'Tuần 2: Sơn, Hùng'),
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  8_200,
);

/**
 * The first row holds the headings; the amounts below are given as numbers, not as text.
 */
export const budget = file(
  'Dự trù vật tư.xls',
  xlsOf([
    ['Vật tư', 'Số lượng'],
    ['Gel siêu âm (lít)', 12],
    ['Phim khô 35 × 43', 300],
  ]),
  'application/vnd.ms-excel',
  1_100,
);
