/*
 * Draws a three-by-three grid of dots in the given colour on a 24-unit square.
 */
import Svg, { Circle } from 'react-native-svg';

const places = [5, 12, 19];

export const KeypadIcon = ({ color }: { color: string }) => (
  <Svg aria-hidden width={24} height={24} viewBox="0 0 24 24" fill={color}>
    {places.map((y) => places.map((x) => <Circle key={`${x} ${y}`} cx={x} cy={y} r={2} />))}
  </Svg>
);
