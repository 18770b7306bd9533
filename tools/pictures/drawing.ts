/** SVG content in its own coordinates, and the width of its file in pixels. */
export interface Drawing {
  /** Width and height of the coordinates that `content` is drawn in. */
  readonly box: readonly [number, number];
  readonly pixels: number;
  readonly content: string;
}

/** Drawings of one size that follow each other for ever. */
export interface Animation {
  readonly frames: readonly Drawing[];
  /** Milliseconds that each frame stays. */
  readonly delay: number;
  /**
   * The colour that soft edges fade into. GIFs know no half transparency, so this is the colour of
   * the ground that the picture lies on; without it the ground is white and part of the picture.
   */
  readonly matte?: string;
}

export type Picture = Drawing | Animation;

/** The pictures of one area by key; a text is the key in the same folder whose picture is shown. */
export type Pictures = Readonly<Record<string, Picture | string>>;

export const draw = (width: number, height: number, pixels: number, content: string): Drawing => ({
  box: [width, height],
  pixels,
  content,
});

/** The same drawing in a file of another size. */
export const sized = (pixels: number, drawing: Drawing): Drawing => ({ ...drawing, pixels });

/** A drawing's content, fitted into a square of `size` around the point (x, y). */
export const place = (drawing: Drawing, x: number, y: number, size: number) => {
  const [width, height] = drawing.box;
  const scale = size / Math.max(width, height);
  const left = x - (width * scale) / 2;
  const top = y - (height * scale) / 2;
  return `<g transform="translate(${left} ${top}) scale(${scale})">${drawing.content}</g>`;
};

export const toSvg = ({ box: [width, height], content }: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`;
