/*
 * Draws the logo from the shared shape data: the tilted square first, so that the white strokes
 * and dot lie on top. Each stroke's path text is its key, so no two strokes may be alike.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '../utils/colors';
import { productLogoShape as logo } from './productLogoShape';

export const ProductLogo = () => (
  <Svg width={logo.width} height={logo.height} viewBox={`0 0 ${logo.width} ${logo.height}`}>
    <Rect {...logo.square} fill={Colors.blue_5} />
    {logo.strokes.map((stroke) => (
      <Path
        key={stroke}
        d={stroke}
        fill="none"
        stroke={Colors.white}
        strokeLinecap="round"
        strokeWidth={logo.strokeWidth}
      />
    ))}
    <Circle {...logo.dot} fill={Colors.white} />
  </Svg>
);
