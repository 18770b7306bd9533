/*
 * Holds the figures that topics refer to by id, and draws those made of bars. A figure is either a
 * set of bars or a table, told apart by whether it has the key `bars`. Bars are scaled to their
 * highest value and drawn as SVG, while tables are left for pages.ts to lay out as HTML. Ids are
 * strings in the articles and numbers in the keys below, which match because object keys are
 * strings in JavaScript.
 */
import { drawingOf } from '../papers/drawings.ts';

/**
 * The unit is written after each value above its bar and may be empty for plain counts. Having
 * `bars` is what marks this kind, so a Table must not get a key of that name.
 */
type Bars = { title: string; legend: string; unit: string; bars: [name: string, value: number][] };
/**
 * The first row holds the headings, as in the tables of the articles.
 */
type Table = { title: string; legend: string; rows: string[][] };

/** Figures are drawn by us; their values are examples. */
export const graphics: Record<string, Bars | Table> = {
  101: {
    title: 'Huyết áp giảm khi thay đổi lối sống',
    legend: 'Mức giảm huyết áp tâm thu thường gặp; cộng dồn khi phối hợp nhiều biện pháp.',
    unit: 'mmHg',
    bars: [
      ['Giảm 5 kg', 5],
      ['Ăn nhạt', 6],
      ['Tập đều', 5],
      ['Bớt rượu', 4],
    ],
  },
  102: {
    title: 'Chọn thuốc theo bệnh kèm theo',
    legend: 'Không phối hợp ức chế men chuyển với chẹn thụ thể.',
    rows: [
      ['Bệnh kèm', 'Ưu tiên', 'Tránh'],
      ['Suy tim', 'Ức chế men chuyển, chẹn beta', 'Verapamil, diltiazem'],
      ['Albumin niệu', 'Ức chế men chuyển', 'Ngừng đột ngột'],
      ['Gút', 'Losartan', 'Lợi tiểu thiazid'],
      ['Có thai', 'Methyldopa, nifedipin', 'Ức chế men chuyển'],
    ],
  },
  103: {
    title: 'Tăng liều thuốc nền theo tuần',
    legend: 'Phần trăm liều đích ở người dung nạp tốt.',
    unit: '%',
    bars: [
      ['Tuần 0', 25],
      ['Tuần 2', 50],
      ['Tuần 4', 75],
      ['Tuần 8', 100],
    ],
  },
  104: {
    title: 'Điểm cao hơn, đột quỵ nhiều hơn',
    legend: 'Số đột quỵ mỗi năm trên 100 người không dùng chống đông; giá trị làm tròn.',
    unit: '',
    bars: [
      ['1 điểm', 1],
      ['2 điểm', 2],
      ['4 điểm', 5],
      ['6 điểm', 10],
    ],
  },
  105: {
    title: 'Liều metformin theo eGFR',
    legend: 'eGFR tính bằng mL/phút/1,73 m<sup>2</sup>.',
    rows: [
      ['eGFR', 'Liều mỗi ngày'],
      ['≥ 60', 'Đến 2.000 mg'],
      ['45–59', 'Đến 2.000 mg, theo dõi'],
      ['30–44', 'Đến 1.000 mg'],
      ['< 30', 'Không dùng'],
    ],
  },
  106: {
    title: 'Hít đúng cách với bình xịt định liều',
    legend: 'Súc miệng sau khi dùng corticoid hít.',
    rows: [
      ['Bước', 'Việc làm'],
      ['1', 'Lắc bình, mở nắp, thở ra hết'],
      ['2', 'Ngậm kín, hít vào chậm và xịt'],
      ['3', 'Nín thở 10 giây'],
    ],
  },
  107: {
    title: 'Tiểu cầu theo ngày sốt',
    legend: 'Diễn biến thường gặp, tính bằng 10<sup>9</sup>/L.',
    unit: '',
    bars: [
      ['Ngày 2', 180],
      ['Ngày 4', 90],
      ['Ngày 6', 45],
      ['Ngày 9', 150],
    ],
  },
};

/** A diagram of bars, 640 × 400 */
const diagramOf = ({ unit, bars }: Bars) => {
  // The scale is relative to the figure's own highest value, so heights can't be compared between
  // figures. At least one value must be above zero, or the division below gives no usable height.
  const highest = Math.max(...bars.map(([, value]) => value));
  const columns = bars.map(([name, value], index) => {
    // The highest bar is 270 tall. In figure 103 the value 25 of 100 gives 67.5, so that bar runs
    // from y 272.5 down to the base line at 340.
    const height = (value / highest) * 270;
    // A step of 145 leaves 45 between bars of width 100. Four bars start at 50, 195, 340 and 485
    // and end at 585, inside the base line; a fifth would start at 630 and run out of the picture.
    const x = 50 + index * 145;
    // SVG counts y downwards, so a bar starts at 340 minus its height. Its value stands 12 above
    // the top, its name below the base line, both centred at x + 50 by the text-anchor of the
    // group.
    return `<rect x="${x}" y="${340 - height}" width="100" height="${height}" rx="6" fill="#0E7C71"/>
      <text x="${x + 50}" y="${328 - height}" font-weight="700">${value} ${unit}</text>
      <text x="${x + 50}" y="374" fill="#475467">${name}</text>`;
  });
  // Names and units go into the markup as they are, so a "<" or "&" in them would have to be
  // escaped.
  return drawingOf(
    640,
    400,
    `<rect width="100%" height="100%" fill="#F9FAFB"/>
    <path d="M30 340H610" stroke="#98A2B3" stroke-width="2"/>
    <g font-size="22" text-anchor="middle">${columns.join('')}</g>`,
  );
};

/**
 * Gives undefined for an unknown id and also for a table, which has no picture. The drawing is
 * made when asked for: diagramOf gives a function, and the second pair of brackets runs it.
 */
export const pictureOf = (id: string) => {
  const graphic = graphics[id];
  return graphic && 'bars' in graphic ? diagramOf(graphic)() : undefined;
};
