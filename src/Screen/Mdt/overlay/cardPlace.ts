export type Place = { x: number; y: number };
export type Size = { width: number; height: number };

/** Where a dropped card comes to rest: at the nearer side, and completely within the frame. */
export const cardPlace = ({ x, y }: Place, card: Size, frame: Size): Place => ({
  x: x + card.width / 2 > frame.width / 2 ? frame.width - card.width : 0,
  y: Math.max(0, Math.min(y, frame.height - card.height)),
});

export const overlap = (a: Place & Size, b: Place & Size) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
