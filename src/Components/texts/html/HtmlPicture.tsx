import {
  type CustomRendererProps,
  IMGElement,
  type TBlock,
  useIMGElementProps,
} from '@native-html/render';
import { useRoom } from './room';

/** As the renderer's own, but whole, and no wider than the cell that it stands in. */
export const HtmlPicture = (props: CustomRendererProps<TBlock>) => (
  <IMGElement {...useIMGElementProps(props)} contentWidth={useRoom()} objectFit="contain" />
);
