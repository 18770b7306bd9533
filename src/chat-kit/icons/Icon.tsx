import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '../base/theme';
import { colouredShapes } from './colouredShapes';
// Written by tools/pictures/draw.ts: a new symbol is an entry in tools/pictures/chatIcons.ts.
import outlines from './outlines.json';

export type IconName = keyof typeof outlines | keyof typeof colouredShapes;

type Props = SvgProps & {
  name: IconName;
  pathFill?: string;
  pathOpacity?: number;
};

type Shape = { d: string; fill?: string };

const shapesOf = (name: IconName): Shape[] =>
  name in colouredShapes
    ? colouredShapes[name as keyof typeof colouredShapes]
    : [{ d: outlines[name as keyof typeof outlines] }];

/**
 * A symbol of the chat, 24 points high and wide unless it is told otherwise. What it means, a screen
 * reader hears from what is around it.
 */
export const Icon = ({ name, pathFill, pathOpacity, ...canvas }: Props) => (
  <Svg aria-hidden width={24} height={24} viewBox="0 0 24 24" {...canvas}>
    {shapesOf(name).map(({ d, fill = colors.black }) => (
      <Path key={d} d={d} fill={pathFill ?? fill} opacity={pathOpacity} fillRule="evenodd" />
    ))}
  </Svg>
);
