/*
 * Draws two people, the second half hidden behind the first, as white outlines. White strokes need
 * a darker ground, and screen readers skip the picture.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';
import { Colors } from '../utils/colors';

export const GroupIcon = () => (
  <Svg aria-hidden width={23} height={23} viewBox="0 0 23 23">
    <G fill="none" stroke={Colors.white} strokeLinecap="round" strokeWidth={1.7}>
      <Circle cx={8.5} cy={7.8} r={3.7} />
      <Path d="M2 18.6c.9-3.3 3.4-5.1 6.5-5.1s5.6 1.8 6.5 5.1" />
      <Path d="M14.6 4.3a3.7 3.7 0 0 1 0 7" />
      <Path d="M17.2 13.9c1.9.8 3.2 2.4 3.8 4.7" />
    </G>
  </Svg>
);
