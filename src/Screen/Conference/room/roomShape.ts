import { MAX_APP_WIDTH } from '../../../utils/window';

/** A phone is held upright or lies on its side; the window of a computer has space for more. */
export type RoomShape = 'upright' | 'lying' | 'large';

export const shapeOf = ({ width, height }: { width: number; height: number }): RoomShape => {
  if (height >= width) return 'upright';
  return height > MAX_APP_WIDTH ? 'large' : 'lying';
};
