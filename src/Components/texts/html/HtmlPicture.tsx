import {
  type CustomRendererProps,
  IMGElement,
  type TBlock,
  useIMGElementProps,
} from '@native-html/render';
import { useAvailableWidth } from './useAvailableWidth';

/** As the renderer's own, but whole, and no wider than the cell that it stands in. */
export const HtmlPicture = (props: CustomRendererProps<TBlock>) => (
  <IMGElement
    {...useIMGElementProps(props)}
    contentWidth={useAvailableWidth()}
    objectFit="contain"
  />
);
