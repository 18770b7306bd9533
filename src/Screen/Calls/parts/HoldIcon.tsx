/*
 * Draws two upright, rounded bars in the given colour, hidden from screen readers.
 */
import Svg, { Rect } from 'react-native-svg';

export const HoldIcon = ({ color }: { color: string }) => (
  <Svg aria-hidden width={24} height={24} viewBox="0 0 24 24" fill={color}>
    <Rect x={5} y={4} width={5} height={16} rx={1.5} />
    <Rect x={14} y={4} width={5} height={16} rx={1.5} />
  </Svg>
);
