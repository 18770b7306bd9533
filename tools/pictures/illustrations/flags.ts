import { type Drawing, draw, type Pictures } from '../drawing.ts';

/** A flag of 60 by 40 with soft corners, in the middle of a square like every other icon. */
const flag = (content: string): Drawing =>
  draw(
    60,
    60,
    120,
    `<clipPath id="cloth"><rect y="10" width="60" height="40" rx="5"/></clipPath>
    <g clip-path="url(#cloth)"><g transform="translate(0 10)">${content}</g></g>`,
  );

/** The corners of a five-pointed star, from its top. */
const star = (x: number, y: number, radius: number) =>
  Array.from({ length: 10 }, (_, corner) => {
    const angle = (corner * Math.PI) / 5;
    const length = corner % 2 ? radius * 0.381966 : radius;
    return `${(x + length * Math.sin(angle)).toFixed(2)},${(y - length * Math.cos(angle)).toFixed(2)}`;
  }).join(' ');

const vietnam = flag(
  `<path d="M0 0h60v40H0Z" fill="#DA251D"/><polygon points="${star(30, 20, 12)}" fill="#FFFF00"/>`,
);

const france = flag(
  '<path d="M0 0h20v40H0Z" fill="#000091"/><path d="M20 0h20v40H20Z" fill="#FFF"/><path d="M40 0h20v40H40Z" fill="#E1000F"/>',
);

// Each red diagonal keeps to one side of its white one, and changes the side in the middle.
const unitedKingdom = flag(
  `<clipPath id="sides"><path d="M30 20h30v20ZM30 20v20H0ZM30 20H0V0ZM30 20V0h30Z"/></clipPath>
  <path d="M0 0h60v40H0Z" fill="#012169"/>
  <path d="M0 0l60 40M60 0L0 40" stroke="#FFF" stroke-width="8"/>
  <path d="M0 0l60 40M60 0L0 40" stroke="#C8102E" stroke-width="5.3" clip-path="url(#sides)"/>
  <path d="M30 0v40M0 20h60" stroke="#FFF" stroke-width="13.3"/>
  <path d="M30 0v40M0 20h60" stroke="#C8102E" stroke-width="8"/>`,
);

export const flags: Pictures = {
  VN: vietnam,
  UK: unitedKingdom,
  FLAG_VN: vietnam,
  FLAG_UK: unitedKingdom,
  FLAG_FR: france,
};
