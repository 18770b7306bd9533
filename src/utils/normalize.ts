import { PixelRatio } from 'react-native';
import { width_screen } from './window';

const DESIGN_WIDTH = 375;
const scale = Math.min(Math.max(width_screen / DESIGN_WIDTH, 0.85), 1.2);

/** A size of the design, for this phone's screen. */
export const normalize = (size: number) => PixelRatio.roundToNearestPixel(size * scale);
